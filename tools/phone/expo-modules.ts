/*
 * Builds the app's global `expo` object: each module declared in the Kotlin code becomes a native
 * module in the script's context, with functions taken from the given answers. A call goes through
 * checkedCall, which compares the values with the Kotlin types, reports what doesn't fit and still
 * goes on to the answer. The classes of shared objects are built in the same way and kept in a
 * map, from which newObject makes instances for the answers. View configs come from the same
 * declarations when they are asked for.
 */
import vm from 'node:vm';
import { declaredExpoModules, kotlinRefusalOf, type DeclaredClass, type DeclaredFunction } from './declared-expo';
import type { ModuleAnswers, NativeObject } from './types';

/** What Expo's own C++ code gives the app's script. */
const EXPO_CLASSES = `
  class EventEmitter {
    #listeners = new Map();
    addListener(name, listener) {
      if (typeof listener !== 'function') throw new TypeError('listener of ' + name + ' is no function');
      if (!this.#listeners.has(name)) this.#listeners.set(name, new Set());
      this.#listeners.get(name).add(listener);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) { this.#listeners.get(name)?.delete(listener); }
    removeAllListeners(name) { this.#listeners.delete(name); }
    listenerCount(name) { return this.#listeners.get(name)?.size ?? 0; }
    emit(name, ...args) { for (const listener of [...(this.#listeners.get(name) ?? [])]) listener(...args); }
  }
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  class NativeModule extends EventEmitter {}
  ({ EventEmitter, SharedObject, SharedRef, NativeModule, Promise, Error });
`;

type Constructor<T = NativeObject> = new (...given: unknown[]) => T;
type ExpoModule = NativeObject & { emit(event: string, value: unknown): void };

interface ExpoClasses {
  SharedObject: Constructor;
  SharedRef: Constructor;
  NativeModule: Constructor<ExpoModule>;
  Promise: PromiseConstructor;
  Error: ErrorConstructor;
}

/** The Expo modules that the app links. Each call is held against the Kotlin code that defines it. */
export function expoModules(
  global: Record<string, unknown>,
  answers: Record<string, ModuleAnswers>,
  fault: (text: string) => void,
) {
  // Made inside the context, so that `instanceof` in the app's script holds for these classes,
  // promises and errors. The value of the last expression in the text is what runInContext
  // returns.
  const classes = vm.runInContext(EXPO_CLASSES, global) as ExpoClasses;
  const modules: Record<string, ExpoModule> = {};
  const nativeClasses = new Map<string, Constructor>();

  for (const [name, declared] of declaredExpoModules) {
    const own = answers[name] ?? {};
    const module = new classes.NativeModule();
    // The order matters: the checked functions replace the bare answers of the same name, while
    // constants that only `own` has stay as they are.
    Object.assign(module, own, functionsOf(name, declared.functions, own));
    for (const property of declared.properties) {
      if (!(property in own)) {
        // A getter delays the fault until the app reads the property, so a missing value that
        // nobody uses isn't reported. The read then gives undefined.
        Object.defineProperty(module, property, { get: () => fault(`the phone has no value: ${name}.${property}`) });
      }
    }
    for (const [className, each] of Object.entries(declared.classes)) {
      const Class = classOf(className, each, (own[className] ?? {}) as ModuleAnswers);
      nativeClasses.set(`${name}.${className}`, Class);
      // The app's `new` goes through this subclass and has its values checked. newObject uses the
      // class beneath, so objects made by the native side need no constructor values.
      module[className] = class extends Class {
        constructor(...given: unknown[]) {
          super();
          check(`new ${className}`, each.constructorTakes, given);
        }
      };
    }
    modules[name] = module;
  }
  global.expo = {
    ...classes,
    modules,
    getViewConfig: viewConfig,
  };
  return {
    modules,
    /** An object as the native side makes it itself, to answer with. */
    newObject(module: string, className: string): NativeObject {
      const Class = nativeClasses.get(`${module}.${className}`);
      // An unknown name is a mistake in the answers, not in the app, so it throws instead of
      // becoming a fault.
      if (!Class) throw new Error(`no such class: ${module}.${className}`);
      return new Class();
    },
  };

  function viewConfig(module: string, name: string) {
    const view = declaredExpoModules.get(module)?.view;
    if (!view) return fault(`the phone has no view: ${module}.${name}`);
    // The native side sends `topLoad` for what the app registers as `onLoad`: the leading "on" is
    // replaced by "top", and the original name is kept as the registration name.
    const events = view.events.map((event) => [`top${event.replace(/^on/, '')}`, { registrationName: event }]);
    return {
      validAttributes: Object.fromEntries([...view.props, ...view.events].map((each) => [each, true])),
      directEventTypes: Object.fromEntries(events),
    };
  }

  function functionsOf(owner: string, declared: Record<string, DeclaredFunction>, own: ModuleAnswers) {
    return Object.fromEntries(
      Object.entries(declared).map(([name, each]) => [name, checkedCall(`${owner}.${name}`, each, own[name])]),
    );
  }

  function classOf(name: string, declared: DeclaredClass, own: ModuleAnswers): Constructor {
    // An object of a picture or the like is a reference that other modules take.
    const Class = class extends (own.isReference ? classes.SharedRef : classes.SharedObject) {};
    for (const [method, each] of Object.entries(declared.functions)) {
      // Kotlin is also given the object itself.
      const takes = each.static ? each.takes : (each.takes?.slice(1) ?? null);
      const call = checkedCall(`${name}.${method}`, { ...each, takes }, own[method]);
      // Static calls sit on the class itself, and the app's subclass inherits them.
      Object.assign(each.static ? Class : Class.prototype, { [method]: call });
    }
    return Class;
  }

  function checkedCall(where: string, { takes, async }: DeclaredFunction, answer: unknown) {
    // An ordinary function, not an arrow, because the answer needs the native object as its
    // `this`; a prepared SQL statement, for example, is read back from there.
    return function call(this: NativeObject, ...given: unknown[]): unknown {
      if (takes) check(where, takes, given);
      // The missing answer is reported and the app gets null, as a promise where the function is
      // async, so the run goes on and can find further faults.
      if (typeof answer !== 'function') {
        fault(`the phone has no answer: ${where}(${JSON.stringify(given).slice(0, 200)})`);
        return async ? classes.Promise.resolve(null) : null;
      }
      if (!async) return answer.apply(this, given);
      // The async wrapper turns an answer that throws at once into a rejection, as if it had
      // failed later.
      const answering = async () => answer.apply(this, given);
      // Answers throw errors of Node's own context. The app gets one of its own Error class with
      // the same message and the extra fields, such as `code`.
      const asAppError = (error: Error) => Object.assign(new classes.Error(error.message), { ...error });
      return new classes.Promise((resolve, reject) => {
        // The answer comes from another thread: never in the same turn.
        setTimeout(() => void answering().then(resolve, (error: Error) => reject(asAppError(error))));
      });
    };
  }

  // Goes through the declared types rather than the given values, so a value left out is checked
  // as undefined and passes only where Kotlin takes null or the type isn't known. Positions in the
  // messages count from 1.
  function check(where: string, takes: string[], given: unknown[]) {
    if (given.length > takes.length) fault(`${where} takes ${takes.length} values, got ${given.length}`);
    for (const [at, type] of takes.entries()) {
      const refusal = kotlinRefusalOf(given[at], type, `${where}, value ${at + 1}`);
      if (refusal) fault(refusal);
    }
  }
}
