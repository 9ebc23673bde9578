// What the Android side of the Expo packages takes: read from the Kotlin code that defines their modules.
import { execFileSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { root } from '../setup.mjs';
import { filesBelow, textOf } from './files';

export interface DeclaredFunction {
  /** Kotlin types of the values; null where the source doesn't tell them. */
  takes: string[] | null;
  async: boolean;
  /**
   * A static function is called on the class. For the other functions of a class, the first type
   * in `takes` is that of the object itself.
   */
  static: boolean;
}

export interface DeclaredClass {
  /** Kotlin types of what `new` takes. */
  constructorTakes: string[];
  functions: Record<string, DeclaredFunction>;
  /** Values that are read. */
  properties: string[];
}

export interface DeclaredExpoModule extends DeclaredClass {
  classes: Record<string, DeclaredClass>;
  /** What the module's views take, and the events that they send; null when it has none. */
  view: { props: string[]; events: string[] } | null;
}

interface Field {
  type: string;
  required: boolean;
}

/**
 * Both maps go by the simple class name across all packages, so a later class of the same name
 * replaces an earlier one. They are looked up when a value is checked, which lets a function refer
 * to a type from a package that is read after its own.
 */
const records = new Map<string, Record<string, Field>>();
const enums = new Map<string, string[]>();

export const declaredExpoModules = new Map<string, DeclaredExpoModule>();

// Runs while the module is being imported, so importers find the maps filled. The maps have to be
// initialised above this loop; the function declarations below are hoisted and may follow it.
for (const folder of linkedFolders()) {
  const sources = filesBelow(join(folder, 'src'), /\.kt$/).map((path) => withoutComments(textOf(path)));
  for (const source of sources) {
    readRecords(source);
    readEnums(source);
    // The module's file alone may not be enough: the constant with its name and its views can be
    // in other files of the package.
    readModule(source, sources);
  }
}

/** As the native build does it: a package that isn't linked brings nothing. */
function linkedFolders(): string[] {
  // The tool is resolved from this module's place and runs under the same Node binary. The call
  // blocks, and a failing exit code throws, which makes the import fail too.
  const tool = createRequire(import.meta.url).resolve('expo-modules-autolinking/bin/expo-modules-autolinking.js');
  const answer = execFileSync(process.execPath, [tool, 'resolve', '-p', 'android', '--json'], { cwd: root });
  const { modules } = JSON.parse(String(answer)) as { modules: { projects: { sourceDir: string }[] }[] };
  return modules.flatMap(({ projects }) => projects.map(({ sourceDir }) => sourceDir));
}

function withoutComments(source: string): string {
  return source.replace(/(^|\s)\/\*[\s\S]*?\*\//g, '$1').replace(/(^|\s)\/\/.*$/gm, '$1');
}

/** `class Options : Record { @Field val width: Int = 0 }`, or the same with its fields in round brackets. */
function readRecords(source: string) {
  const fields =
    /((?:@Required\s+)?)@Field(?:\((?:key\s*=\s*)?"?([^")]*)"?\))?\s*(?:@\w+(?:\([^)]*\))?\s*)*(?:override\s+)?(?:val|var)\s+(\w+)\s*:\s*([\w.<>, ?]+?)\s*(?:=|,?\s*\n|,|\)|$)/g;
  for (const { 0: head, 1: name = '', index } of source.matchAll(/class (\w+)\s*(?=[(:])/g)) {
    const start = index + head.length;
    // The lookahead in the class pattern leaves the bracket out of `head`, so source[start] is the
    // bracket itself when the class has a constructor.
    const headEnd = source[start] === '(' ? closingBracket(source, start) + 1 : start;
    // Matches right behind the class head, with Record as the first parent; other classes are
    // skipped. If the match includes the curly bracket, that is its last character, which is why
    // `end - 1` is where closingBracket starts.
    const [parents, brace] = /^\s*:\s*Record\b(?:, \w+)*(\s*\{)?/.exec(source.slice(headEnd)) ?? [];
    if (!parents) continue;
    const end = headEnd + parents.length;
    // Begins at the word `class`, so the fields in round brackets and those in the curly body are
    // both searched.
    const body = source.slice(index, brace ? closingBracket(source, end - 1) : end);
    const named = [...body.matchAll(fields)].map(([, required, key, field = '', type = '']): [string, Field] => [
      key || field,
      { type: type.replace(/,$/, ''), required: Boolean(required) },
    ]);
    records.set(name, Object.fromEntries(named));
  }
}

/** The values that JavaScript gives: `JPEG("jpeg")` is "jpeg". */
function readEnums(source: string) {
  for (const [, name = '', list = ''] of source.matchAll(
    /enum class (\w+)\s*(?:\([^)]*\))?\s*(?::\s*Enumerable)?\s*\{([^}]*)\}/g,
  )) {
    // The number stays text: `LOW(1)` gives "1", which fits because kotlinRefusalOf compares with
    // String(value). An entry without brackets stands for itself.
    const values = [...list.matchAll(/(\w+)\s*(?:\("([^"]*)"|\((\d+))?/g)];
    enums.set(
      name,
      values.map(([, entry = '', text, number]) => text ?? number ?? entry),
    );
  }
}

function readModule(source: string, neighbours: string[]) {
  const start = source.indexOf('ModuleDefinition {');
  const [, text, constant] = /\bName\((?:"(\w+)"|(\w+))\)/.exec(source) ?? [];
  // With `Name(TAG)` the package is searched for `val TAG = "…"`. A file without a definition, or
  // whose name can't be found, adds no module.
  const name = text ?? (constant && new RegExp(`val ${constant} = "(\\w+)"`).exec(neighbours.join('\n'))?.[1]);
  if (start < 0 || !name) return;

  const open = source.indexOf('{', start);
  let body = source.slice(open + 1, closingBracket(source, open));
  const classes: Record<string, DeclaredClass> = {};
  // Each class block is read and then cut out of the body. Otherwise its functions would be
  // counted as the module's own by the readMembers call below. The body shrinks with every round,
  // so the loop ends.
  for (;;) {
    const head = /\bClass(?:<[^>]*>)?\((?:"(\w+)")?[^)]*?(?:(\w+)::class)?[^)]*\)\s*\{/.exec(body);
    if (!head) break;
    const inner = head.index + head[0].length;
    const end = closingBracket(body, inner - 1);
    classes[head[1] ?? head[2] ?? ''] = readMembers(body.slice(inner, end));
    body = body.slice(0, head.index) + body.slice(end + 1);
  }
  declaredExpoModules.set(name, { ...readMembers(body), classes, view: readView(body, neighbours.join('\n')) });
}

/** A view can be defined beside its module, so the whole package is searched. */
function readView(body: string, sources: string): DeclaredExpoModule['view'] {
  // Only this test looks at the module itself. Props and events are gathered from the whole
  // package, so several views in one package share a single list, which also holds the events of
  // the module.
  if (!/\bView\(/.test(body)) return null;
  const names = (pattern: RegExp) => [...sources.matchAll(pattern)].map(([, name = '']) => name);
  const listed = names(/\bEvents\(([^)]*)\)/g).join();
  return {
    props: names(/\bProp(?:<[^(]*>)?\("(\w+)"/g),
    events: [...listed.matchAll(/"(\w+)"/g)].map(([, name = '']) => name),
  };
}

function readMembers(body: string): DeclaredClass {
  const members: DeclaredClass = { constructorTakes: [], functions: {}, properties: [] };
  // Finds the members whose lambda follows directly. The match ends with the opening bracket, so
  // the text after it begins with the lambda's parameters. A Constructor has no name, hence the
  // optional group.
  const written =
    /\b(AsyncFunction|Function|StaticFunction|StaticAsyncFunction|Constructor)\s*(?:<[^(]*>)?(?:\("(\w+)"[^)]*\))?\s*(?:Coroutine)?\s*\{/g;
  for (const { 0: head, 1: kind = '', 2: name = '', index } of body.matchAll(written)) {
    const takes = lambdaTypes(body.slice(index + head.length));
    if (kind === 'Constructor') members.constructorTakes = takes;
    else members.functions[name] = { takes, async: kind.includes('Async'), static: kind.startsWith('Static') };
  }
  // Functions that are only referred to are written elsewhere.
  for (const [, kind, name = ''] of body.matchAll(
    /\b(AsyncFunction|Function)\("(\w+)"\)\s*(?:Coroutine\s*)?(?:\(|::|this)/g,
  )) {
    // Types already read from a lambda are kept. `takes: null` means that calls of this function
    // aren't checked for their values.
    members.functions[name] ??= { takes: null, async: kind === 'AsyncFunction', static: false };
  }
  members.properties = [...body.matchAll(/\b(?:Property|Constant)(?:<[^(]*>)?\("(\w+)"/g)].map(([, name = '']) => name);
  return members;
}

/** Of `uri: Uri, options: Options -> …` the types. The promise is the module's own way to answer. */
function lambdaTypes(body: string): string[] {
  // Parameters stand before the first arrow with no curly bracket in between. A lambda without
  // them doesn't match and takes nothing.
  const head = /^\s*((?:\w+\s*:[^{}]*?|_\s*:[^{}]*?))\s*->/.exec(body)?.[1];
  // A statement on a later line shows that the arrow belongs to code inside the lambda, not to its
  // parameters.
  if (!head || /[\n;]\s*(val|return|if)\b/.test(head)) return [];
  // From `uri: Uri, options: Options, promise: Promise` remains ["Uri", "Options"].
  return splitAtCommas(head)
    .map((value) => value.replace(/^\w+\s*:\s*/, ''))
    .filter((type) => type !== 'Promise');
}

/**
 * Splits only outside brackets: `a: Map<String, Int>, b: Int` gives two parts, not three. The
 * arrow of a function type such as `(Int) -> Unit` must not count as a closing angle bracket, or
 * the depth would fall below zero.
 */
function splitAtCommas(text: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const [at, letter] of [...text].entries()) {
    if ('(<[{'.includes(letter)) depth += 1;
    else if (')]}'.includes(letter) || (letter === '>' && text[at - 1] !== '-')) depth -= 1;
    if (letter === ',' && depth === 0) parts.push('');
    else parts.push(`${parts.pop()}${letter}`);
  }
  return parts.map((part) => part.trim()).filter(Boolean);
}

/** Where the round or curly bracket closes that opens at `from`. */
function closingBracket(text: string, from: number): number {
  const opening = text[from];
  const closing = opening === '(' ? ')' : '}';
  let depth = 0;
  for (let at = from; at < text.length; at += 1) {
    if (text[at] === opening) depth += 1;
    if (text[at] === closing) depth -= 1;
    if (depth === 0) return at;
  }
  return text.length;
}

const PLAIN_TYPES: Record<string, RegExp> = {
  string: /^(String|Uri|URL|File|Path)$/,
  number: /^(Int|Long|Double|Float|Number)$/,
  boolean: /^Boolean$/,
  object: /^Map</,
};

/** Why Kotlin would refuse the value, or null. Types that it makes itself from any value are taken on trust. */
export function kotlinRefusalOf(value: unknown, declared: string, where: string): string | null {
  // Only the outermost question mark is dropped: `List<Int?>?` becomes `List<Int?>`, and its
  // elements may still be null.
  const type = declared.replace(/\?$/, '').trim();
  if (value === null || value === undefined) {
    return declared.endsWith('?') || type === 'Any' ? null : `${where}: ${value} for ${declared}`;
  }
  const wrong = `${where}: ${JSON.stringify(value)?.slice(0, 80) ?? typeof value} for ${declared}`;
  const plain = Object.keys(PLAIN_TYPES).find((each) => PLAIN_TYPES[each]?.test(type));
  if (plain) return typeof value === plain ? null : wrong;
  // The greedy group runs to the last angle bracket, so `List<List<Int>>` has the element
  // `List<Int>`. The recursion adds the index to the path, as in `[1][0]`, and the first refusal
  // is reported.
  const [, element] = /^(?:List|Array|Set)<(.*)>$/.exec(type) ?? [];
  if (element) {
    if (!Array.isArray(value)) return wrong;
    return value.map((item, at) => kotlinRefusalOf(item, element, `${where}[${at}]`)).find(Boolean) ?? null;
  }
  const options = enums.get(type);
  if (options) return options.includes(String(value)) ? null : `${wrong}, which has ${options.join()}`;
  const fields = records.get(type);
  if (!fields) return null;
  return typeof value === 'object' ? recordRefusalOf({ ...value }, fields, type, where) : wrong;
}

/**
 * A field that the record doesn't know is reported although Kotlin would accept the object,
 * because its value would be lost silently. Undefined values are skipped first, even under an
 * unknown name.
 */
function recordRefusalOf(value: Record<string, unknown>, fields: Record<string, Field>, type: string, where: string) {
  for (const [name, item] of Object.entries(value)) {
    if (item === undefined) continue;
    const field = fields[name];
    if (!field) return `${where}.${name}: ${type} has no such field, and ignores it`;
    const refusal = kotlinRefusalOf(item, field.type, `${where}.${name}`);
    if (refusal) return refusal;
  }
  const missing = Object.keys(fields).find((name) => fields[name]?.required && (value[name] ?? null) === null);
  return missing ? `${where}.${missing} is required` : null;
}
