import type { World } from './World';

type Key = string | number;

/** Records of the world, such as guilds: there may be many, and each is found by its key. */
export interface Records<T> {
  find(world: World, key: Key): T | undefined;
  /** In the place of an earlier one. Fields that aren't given begin as declared. */
  put(world: World, key: Key, fields?: Partial<T>): T;
  remove(world: World, key: Key): void;
  all(world: World): T[];
}

/**
 * Declares them: `const guilds = records('guild', () => ({ name: '', exp: 0 }))`, then `guilds.put(world, id, { name })` and
 * `guilds.find(world, id)`. Each lies in the store by itself, so that a change of one doesn't write the others. What follows
 * from an id and the time needs no record before a real player touches it: `cans.find(world, id) ?? madeCan(id)`.
 */
export function records<T extends object>(name: string, start: () => T): Records<T> {
  const nameOf = (key: Key) => `${name}-${key}`;
  return {
    find: (world, key) => world.findPart(nameOf(key), start),
    put(world, key, fields) {
      const record = { ...start(), ...fields };
      world.putPart(nameOf(key), record);
      return record;
    },
    remove: (world, key) => world.putPart(nameOf(key), undefined),
    all: (world) => world.partsOf(nameOf('')).flatMap((part) => world.findPart(part, start) ?? []),
  };
}
