import { ClassUtils, type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { findSingleton, replaceSingleton, singleton } from '#extension/base/singleton';

/**
 * Replaces a module by a stub, for code that looks the module up by name. The module needn't exist yet. The stub is
 * removed with all singletons at the end of the test.
 */
export function stubModule(name: string, module: object): void {
  replaceSingleton(ClassUtils.getClass(name) ?? registerPlaceholder(name), module);
  if (findSingleton(name) !== module)
    throw new Error(`${name}.Ins is not the registered singleton, so the module cannot be stubbed`);
}

/** Registers a class for a module that hasn't been loaded. Its `Ins` is undefined unless there is a stub. */
function registerPlaceholder(name: string): ConcreteClass {
  class Placeholder {
    static get Ins(): object | undefined {
      const module = singleton(Placeholder);
      return module instanceof Placeholder ? undefined : module;
    }
  }
  return RefClass(Object.defineProperty(Placeholder, 'name', { value: name }));
}
