import { Log } from './Log';

export type Class<T = object> = abstract new (...args: never[]) => T;
export type Concrete<T = object> = new () => T;

const classes = new Map<string, Class>();
/** For classes whose files load later than the client: what loads them. */
const coming = new Map<string, () => Promise<unknown>>();
let loads = 0;
const names = new WeakMap<object, string>();

/** Registers a class under its own name, so that layouts, events and jumps can name it by text. */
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

  /** Whoever asks knows what kind of class bears the name. */
  static getClass<T = object>(name: string): Concrete<T> | undefined {
    return classes.get(name) as Concrete<T> | undefined;
  }

  /** Announces a file that loads later. It bears the name of its class. */
  static announce(file: string, load: () => Promise<unknown>): void {
    coming.set(file.replace(/^.*\/|\.ts$/g, ''), load);
  }

  /** Whether somebody waits for a class. */
  static get isLoading(): boolean {
    return loads > 0;
  }

  /** Whether there is such a class, here or still on its way. */
  static isKnown(name: string): boolean {
    return classes.has(name) || coming.has(name);
  }

  /** Gives the class once its file has loaded. Fails when that can't be. */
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
