import { declaredModule, emptyValueOf, refusalOf, type DeclaredType } from './declared-react-native';
import type { ModuleAnswers } from './types';

/**
 * The native modules of React Native and its libraries. Each call is held against the module's spec; what has no answer
 * of its own gets an empty value of the declared type.
 */
export function reactNativeModules(answers: Record<string, ModuleAnswers>, fault: (text: string) => void) {
  const modules = new Map<string, ModuleAnswers | null>();
  return (name: string): ModuleAnswers | null => {
    const known = modules.get(name);
    if (known !== undefined) return known;
    const module = moduleOf(name, answers[name] ?? {}, fault);
    modules.set(name, module);
    return module;
  };
}

function moduleOf(name: string, answers: ModuleAnswers, fault: (text: string) => void): ModuleAnswers | null {
  const declared = declaredModule(name);
  if (!declared) return null;
  const aliases: Record<string, DeclaredType> = declared.aliasMap;
  const module: ModuleAnswers = {};
  for (const { name: method, optional, typeAnnotation } of declared.spec.methods) {
    const answer = answers[method];
    if (optional && !answer) continue;
    const type = typeAnnotation.type === 'NullableTypeAnnotation' ? typeAnnotation.typeAnnotation : typeAnnotation;
    module[method] = (...given: unknown[]) => {
      const where = `${name}.${method}`;
      // Modules in C++ take more than they declare.
      if (given.length > type.params.length && !name.endsWith('Cxx')) {
        fault(`${where} takes ${type.params.length} values, got ${given.length}`);
      }
      for (const [at, param] of type.params.entries()) {
        if (given[at] === undefined && param.optional) continue;
        const refusal = refusalOf(given[at], param.typeAnnotation, `${where}(${param.name})`, aliases);
        if (refusal) fault(refusal);
      }
      return typeof answer === 'function' ? answer(...given) : emptyValueOf(type.returnTypeAnnotation, aliases);
    };
  }
  for (const { name: event } of declared.spec.eventEmitters) module[event] = () => ({ remove() {} });
  return module;
}
