import { Dictionary } from './Dictionary';

type Enumeration = Readonly<Record<string, string | number>>;

export class EnumUtils {
  /** The members of an enumeration by name, in the order of their declaration. */
  static getDic<E extends Enumeration>(enumeration: E): Dictionary<string, E[keyof E]> {
    const members = new Dictionary<string, E[keyof E]>();
    for (const name in enumeration) {
      // A numeric enumeration also holds its names by their numbers.
      if (Number.isNaN(Number(name))) members.add(name, enumeration[name]);
    }
    return members;
  }
}
