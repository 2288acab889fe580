import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';

const instances = new Map<ConcreteClass, object>();

/**
 * Returns the only instance of a class, and creates it on the first call. Managers, modules and proxies offer it as
 * `Ins`.
 */
export function singleton<T extends object>(type: ConcreteClass<T>): T {
  let instance = instances.get(type);
  if (!instance) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance as T;
}

/** Returns the `Ins` of the class with this name, or undefined if the build doesn't contain the class. */
export function findSingleton<T>(className: string): T | undefined {
  const type = ClassUtils.getClass(className);
  return type && Reflect.get(type, 'Ins');
}

/** Replaces the instance of a class until `clearSingletons` is called. */
export function replaceSingleton(type: ConcreteClass, instance: object): void {
  instances.set(type, instance);
}

/** All existing instances, in the order of their creation. */
export function getSingletons(): Iterable<object> {
  return instances.values();
}

/** Removes all instances, so that tests can start another game in the same process. */
export function clearSingletons(): void {
  instances.clear();
}
