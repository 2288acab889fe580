import { Log } from './Log';

export type Class<T = object> = abstract new (...args: never[]) => T;
export type Concrete<T = object> = new () => T;

const classes = new Map<string, Class>();
/** Load functions of classes that are loaded on demand, by class name. */
const coming = new Map<string, () => Promise<unknown>>();
let loads = 0;
const names = new WeakMap<object, string>();

/** Registers a class by its name, so that layouts, events and jumps can refer to it by text. */
export function RefClass<T extends Class>(target: T): T {
  if (classes.has(target.name))
    Log.error(`There are two classes "${target.name}"; only the later one is found by name.`);
  classes.set(target.name, target);
  names.set(target, target.name);
  return target;
}

export class ClassUtils {
  static getClassName(classOrInstance: object): string {
    const target = typeof classOrInstance === 'function' ? classOrInstance : classOrInstance.constructor;
    return names.get(target) ?? target.name;
  }

  /** Returns the class with this name. The caller must know its type `T`. */
  static getClass<T = object>(name: string): Concrete<T> | undefined {
    return classes.get(name) as Concrete<T> | undefined;
  }

  /** Registers a file that is loaded on demand. It has the same name as its class. */
  static announce(file: string, load: () => Promise<unknown>): void {
    coming.set(file.replace(/^.*\/|\.ts$/g, ''), load);
  }

  /** Whether a class is being loaded. */
  static get isLoading(): boolean {
    return loads > 0;
  }

  /** Whether a class with this name is registered or can be loaded. */
  static isKnown(name: string): boolean {
    return classes.has(name) || coming.has(name);
  }

  /** Returns a class, and loads its file first if necessary. Throws if there is no such class. */
  static async load<T = object>(name: string): Promise<Concrete<T>> {
    loads++;
    try {
      if (!classes.has(name)) await coming.get(name)?.();
    } finally {
      loads--;
    }
    const type = ClassUtils.getClass<T>(name);
    if (!type) throw new Error(`There is no class "${name}"`);
    return type;
  }

  static isRegistered(target: object): boolean {
    return names.has(target);
  }

  static get names(): string[] {
    return [...classes.keys()];
  }
}
