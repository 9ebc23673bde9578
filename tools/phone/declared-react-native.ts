// What the Android side of React Native and of its libraries takes: read from the specs that their native code is
// generated from.
import { existsSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { ComponentShape, NamedShape, NativeModuleSchema } from '@react-native/codegen/lib/CodegenSchema';
import { FlowParser } from '@react-native/codegen/lib/parsers/flow/parser';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser';
import { dependencies } from '../../package.json';
import { root } from '../setup.mjs';
import { filesBelow, textOf } from './files';

/**
 * One loose shape for the many kinds of annotation in the schema: `type` tells which of the other
 * fields to expect.
 */
export interface DeclaredType {
  type: string;
  name?: string;
  typeAnnotation?: DeclaredType;
  elementType?: DeclaredType;
  /** Of a union. */
  types?: readonly DeclaredType[];
  /** Of a literal. */
  value?: unknown;
  options?: readonly (string | number)[];
  properties?: readonly NamedShape<DeclaredType>[];
}

interface SpecFile {
  path: string;
  /** The package whose Java or Kotlin code may keep the spec's promise. */
  folder: string;
}

const flow = new FlowParser();
const typescript = new TypeScriptParser();
/**
 * Several files can ask for the same module, so all are kept in the order found and declaredModule
 * chooses. For a view the last file found wins.
 */
const specFilesOfModules = new Map<string, SpecFile[]>();
const specFilesOfViews = new Map<string, SpecFile>();
const nativeCode = new Map<string, string>();
const views = new Map<string, ComponentShape | null>();

// Only direct dependencies whose package.json mentions codegenConfig are searched. The search is
// by text alone; a spec is parsed when somebody asks for it.
for (const name of Object.keys(dependencies)) {
  const folder = join(root, 'node_modules', name);
  if (existsSync(join(folder, 'package.json')) && textOf(join(folder, 'package.json')).includes('"codegenConfig"')) {
    findSpecs(folder);
  }
}

function findSpecs(folder: string) {
  const sources = ['src', 'Libraries'].flatMap((part) => filesBelow(join(folder, part), /\.(js|ts|tsx)$/));
  for (const path of sources) {
    const text = textOf(path);
    const file = { path, folder };
    for (const [, name = ''] of text.matchAll(
      /TurboModuleRegistry\.get(?:Enforcing)?(?:<[^>]*>)?\(\s*['"](\w+)['"]/g,
    )) {
      specFilesOfModules.set(name, [...(specFilesOfModules.get(name) ?? []), file]);
    }
    for (const [, name = ''] of text.matchAll(/codegenNativeComponent<[^(]*>\(\s*['"](\w+)['"]/g)) {
      specFilesOfViews.set(name, file);
    }
  }
}

/** The spec of a native module, or null where Android has none of that name. */
export function declaredModule(name: string): NativeModuleSchema | null {
  // A name ending in Cxx is accepted without looking for Java or Kotlin code. For other names the
  // first file whose spec appears in its package's Android code is taken.
  const file = specFilesOfModules.get(name)?.find((each) => name.endsWith('Cxx') || isOnAndroid(each));
  return file ? (parse(file).find((spec) => spec.type === 'NativeModule') ?? null) : null;
}

/** The spec of a native view; null for those of React Native itself that are written by hand. */
export function declaredView(name: string): ComponentShape | null {
  const known = views.get(name);
  // Null is a remembered answer, "no spec", and differs from undefined, "not yet asked". Testing
  // for truth instead would look up each missing view again.
  if (known !== undefined) return known;
  const file = specFilesOfViews.get(name);
  const spec = file ? parse(file).find((each) => each.type === 'Component') : undefined;
  const view = spec?.components[name] ?? null;
  views.set(name, view);
  return view;
}

/**
 * The ending picks the parser, Flow for .js and TypeScript for the rest. Each call parses anew;
 * declaredView remembers its result, declaredModule doesn't.
 */
const parse = ({ path }: SpecFile) => Object.values((path.endsWith('.js') ? flow : typescript).parseFile(path).modules);

function isOnAndroid({ path, folder }: SpecFile): boolean {
  // The text of a package's Java and Kotlin files is joined once and kept, as several specs of one
  // package search the same code.
  const code = nativeCode.get(folder) ?? nativeTextOf(folder);
  nativeCode.set(folder, code);
  // Codegen names the Java class after the spec's file: for `NativeThing.ts` the code has to
  // mention `NativeThingSpec`.
  return code.includes(`${basename(path).replace(/\.\w+$/, '')}Spec`);
}

const nativeTextOf = (folder: string) =>
  ['android', 'ReactAndroid/src/main/java']
    .flatMap((part) => filesBelow(join(folder, part), /\.(java|kt)$/))
    .map(textOf)
    .join('\n');

/**
 * Maps annotations to what `typeof` says of a fitting value. Annotations that aren't listed go on
 * to the later tests of refusalOf.
 */
const PLAIN_TYPES: Partial<Record<string, string>> = {
  BooleanTypeAnnotation: 'boolean',
  StringTypeAnnotation: 'string',
  StringEnumTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  Int32EnumTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  FunctionTypeAnnotation: 'function',
};

type Aliases = Readonly<Record<string, DeclaredType>>;

/** Why the native side would refuse the value, or null. */
export function refusalOf(value: unknown, declared: DeclaredType, where: string, aliases: Aliases = {}): string | null {
  const type = resolved(declared, aliases);
  const wrong = (wanted: string) => `${where}: ${JSON.stringify(value)?.slice(0, 60) ?? typeof value} for ${wanted}`;
  // Null and undefined are accepted here; anything else is held against the type inside. Without
  // this wrapper, null fails against a plain type, a list or an object.
  if (type.type === 'NullableTypeAnnotation' && type.typeAnnotation) {
    return value === null || value === undefined ? null : refusalOf(value, type.typeAnnotation, where, aliases);
  }
  if (type.types) {
    // One fitting member is enough. The members' own refusals are dropped, and the message lists
    // the literals or kinds that would have fitted.
    const fits = type.types.some((each) => refusalOf(value, each, where, aliases) === null);
    return fits ? null : wrong(`one of ${type.types.map((each) => each.value ?? each.type).join()}`);
  }
  if (type.type === 'StringLiteralTypeAnnotation' && value !== type.value) return wrong(String(type.value));
  const wanted = PLAIN_TYPES[type.type];
  if (wanted && typeof value !== wanted) return wrong(wanted);
  // Compared strictly, so the string "1" doesn't fit the option 1.
  if (type.options && !type.options.some((option) => option === value)) return wrong(`one of ${type.options.join()}`);
  if (type.type === 'ArrayTypeAnnotation' && !Array.isArray(value)) return wrong('a list');
  if (type.type !== 'ObjectTypeAnnotation') return null;
  if (!isRecord(value)) return wrong('an object');
  // A missing optional property passes. A missing required one is still checked, since its type
  // may be nullable; if it isn't, the refusal names the path, such as `options.width`. Properties
  // beyond the declared ones aren't reported.
  const refusals = (type.properties ?? []).map(({ name, optional, typeAnnotation }) => {
    const missing = value[name] === null || value[name] === undefined;
    return missing && optional ? null : refusalOf(value[name], typeAnnotation, `${where}.${name}`, aliases);
  });
  return refusals.find(Boolean) ?? null;
}

/** What a module answers that has nothing to say: an empty value of the declared type. */
export function emptyValueOf(declared: DeclaredType, aliases: Aliases): unknown {
  const type = resolved(declared, aliases);
  if (type.type === 'PromiseTypeAnnotation') {
    return Promise.resolve(type.elementType && emptyValueOf(type.elementType, aliases));
  }
  if (type.type === 'ArrayTypeAnnotation') return [];
  if (type.type === 'ObjectTypeAnnotation') {
    const required = (type.properties ?? []).filter(({ optional }) => !optional);
    return Object.fromEntries(
      required.map(({ name, typeAnnotation }) => [name, emptyValueOf(typeAnnotation, aliases)]),
    );
  }
  // Nullable, void and function types find no entry here and give undefined.
  return { boolean: false, string: '', number: 0 }[PLAIN_TYPES[type.type] ?? ''];
}

/**
 * Follows one alias. A name that isn't among the aliases leaves the annotation as it is, and
 * refusalOf then accepts any value for it.
 */
const resolved = (type: DeclaredType, aliases: Aliases): DeclaredType =>
  (type.type === 'TypeAliasTypeAnnotation' && aliases[type.name ?? '']) || type;

/**
 * The test for null is needed because `typeof null` is 'object' too.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
