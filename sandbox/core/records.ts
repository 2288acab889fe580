import type { World } from './World';

type RecordKey = string | number;

/** Collection of records that belong to the world, such as guilds. Each record is found by its key. */
export interface Records<T> {
  find(world: World, key: RecordKey): T | undefined;
  /** Adds a record, or replaces the record with the same key. Missing fields get their default values. */
  put(world: World, key: RecordKey, fields?: Partial<T>): T;
  remove(world: World, key: RecordKey): void;
  all(world: World): T[];
}

/**
 * Declares records: `const guilds = records('guild', () => ({ name: '', exp: 0 }))`, then `guilds.put(world, id, { name
 * })` and `guilds.find(world, id)`. Each one is stored separately, so a change doesn't write the others. Data that can
 * be computed from an id and the time needs no record until a real player changes it: `cans.find(world, id) ??
 * robotCan(id)`.
 */
export function records<T extends object>(name: string, createDefaults: () => T): Records<T> {
  const partNameOf = (key: RecordKey) => `${name}-${key}`;
  return {
    find: (world, key) => world.findPart(partNameOf(key), createDefaults),
    put(world, key, fields) {
      const record = { ...createDefaults(), ...fields };
      world.putPart(partNameOf(key), record);
      return record;
    },
    remove: (world, key) => world.putPart(partNameOf(key), undefined),
    all: (world) =>
      world.partNamesWithPrefix(partNameOf('')).flatMap((partName) => world.findPart(partName, createDefaults) ?? []),
  };
}
