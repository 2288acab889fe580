export type Class<T = object> = abstract new (...args: never[]) => T;
export type Concrete<T = object> = new () => T;

const classes = new Map<string, Class>();
const registeredName = Symbol('registeredName');

/** Registers a class under its own name, so that layouts, events and jumps can name it by text. */
export function RefClass<T extends Class>(target: T): T {
  classes.set(target.name, target);
  Object.defineProperty(target, registeredName, { value: target.name });
  return target;
}

export class ClassUtils {
  static getClassName(classOrInstance: object): string {
    const target = typeof classOrInstance === 'function' ? classOrInstance : classOrInstance.constructor;
    return (Object.hasOwn(target, registeredName) ? Reflect.get(target, registeredName) : target.name) as string;
  }

  static getClass<T = object>(name: string): Concrete<T> | undefined {
    return classes.get(name) as Concrete<T> | undefined;
  }

  static isRegistered(target: object): boolean {
    return Object.hasOwn(target, registeredName);
  }

  static get names(): string[] {
    return [...classes.keys()];
  }
}
