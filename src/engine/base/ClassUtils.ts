import { Log } from './Log';

export type Class<T = object> = abstract new (...args: never[]) => T;
export type ConcreteClass<T = object> = new () => T;

const classes = new Map<string, Class>();
/** Load functions of classes that are loaded on demand, by class name. */
const lazyLoaders = new Map<string, () => Promise<unknown>>();
let pendingLoads = 0;
const classNames = new WeakMap<object, string>();

/** Registers a class by its name, so that data such as layouts can refer to it. */
export function RefClass<T extends Class>(target: T): T {
  if (classes.has(target.name))
    Log.error(`There are two classes "${target.name}"; only the later one is found by name.`);
  classes.set(target.name, target);
  classNames.set(target, target.name);
  return target;
}

export class ClassUtils {
  static getClassName(classOrInstance: object): string {
    const target = typeof classOrInstance === 'function' ? classOrInstance : classOrInstance.constructor;
    return classNames.get(target) ?? target.name;
  }

  /** Returns the class with this name. The caller must know its type `T`. */
  static getClass<T = object>(name: string): ConcreteClass<T> | undefined {
    return classes.get(name) as ConcreteClass<T> | undefined;
  }

  /** Registers a file that is loaded on demand. The file must have the same name as the class that it contains. */
  static registerLazy(file: string, load: () => Promise<unknown>): void {
    lazyLoaders.set(file.replace(/^.*\/|\.ts$/g, ''), load);
  }

  /** Whether a class is being loaded. */
  static get isLoading(): boolean {
    return pendingLoads > 0;
  }

  /** Whether a class with this name is registered or can be loaded. */
  static isKnown(name: string): boolean {
    return classes.has(name) || lazyLoaders.has(name);
  }

  /** Returns a class, and loads its file first if necessary. Throws if there is no such class. */
  static async load<T = object>(name: string): Promise<ConcreteClass<T>> {
    pendingLoads++;
    try {
      if (!classes.has(name)) await lazyLoaders.get(name)?.();
    } finally {
      pendingLoads--;
    }
    const type = ClassUtils.getClass<T>(name);
    if (!type) throw new Error(`There is no class "${name}"`);
    return type;
  }

  static isRegistered(target: object): boolean {
    return classNames.has(target);
  }

  static get registeredNames(): string[] {
    return [...classes.keys()];
  }
}
