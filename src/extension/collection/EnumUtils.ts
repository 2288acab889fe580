import { Dictionary } from './Dictionary';

type Enumeration = Readonly<Record<string, string | number>>;

export class EnumUtils {
  /** Returns the members of an enum by name, in the order of their declaration. */
  static getDic<E extends Enumeration>(enumeration: E): Dictionary<string, E[keyof E]> {
    const members = new Dictionary<string, E[keyof E]>();
    for (const name in enumeration) {
      // Skips numeric keys. A numeric enum also contains its numbers as keys, with the names as values.
      if (Number.isNaN(Number(name))) members.add(name, enumeration[name]);
    }
    return members;
  }
}
