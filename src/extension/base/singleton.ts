import { ClassUtils, type Concrete } from '#engine/base/ClassUtils';

const instances = new Map<Concrete, object>();

/** The one instance of a class, made when it is first asked for: what every manager, module and proxy gives as `Ins`. */
export function singleton<T extends object>(type: Concrete<T>): T {
  let instance = instances.get(type);
  if (!instance) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance as T;
}

/** The `Ins` of a class that may be missing from the build, by the name of the class. */
export function findSingleton<T>(className: string): T | undefined {
  const type = ClassUtils.getClass(className);
  return type && Reflect.get(type, 'Ins');
}

/** Puts another object into the place of a class's instance, until the next game begins. */
export function replaceSingleton(type: Concrete, instance: object): void {
  instances.set(type, instance);
}

/** All that exist now, in the order in which they were made. */
export function singletons(): Iterable<object> {
  return instances.values();
}

/** Lets the next game in the same process, as tests play them, begin with nothing left of the last. */
export function forgetSingletons(): void {
  instances.clear();
}
