/*
 * Compares the project's `List` and `Dictionary` with the built-in array and `Map`, operation by
 * operation. Both sides work on the same heroes, and each case pairs two functions that do the
 * same work. The cases that read share the collections filled here and leave them unchanged, while
 * those that add build a new collection in each call. The result of a case is the ratio of the two
 * median times, and lists may have a higher ratio than dictionaries.
 */
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import { medianTimes, ratioRow } from './measure';

const ITEM_COUNT = 2000;
/**
 * The ids run from 1000 to 6997 in steps of 3, so they are unique but not consecutive. The levels
 * repeat from 0 to 6, so the filters for levels above 3 keep 856 of the 2,000 heroes.
 */
const heroes = Array.from({ length: ITEM_COUNT }, (_, i) => ({ id: 1000 + i * 3, level: i % 7 }));
type Hero = (typeof heroes)[number];

const array = [...heroes];
const list = new List<Hero>(...heroes);
const map = new Map<number, Hero>();
const dictionary = new Dictionary<number, Hero>();
// Both get the same objects in the same order, so that only the collections differ.
for (const hero of heroes) {
  map.set(hero.id, hero);
  dictionary.add(hero.id, hero);
}

/**
 * Each operation on the built-in collection and on the project's own one. Every case is written out, so that the
 * JavaScript engine can optimize it separately.
 */
const cases: Record<string, [builtIn: () => unknown, ours: () => unknown]> = {
  'List add': [
    () => {
      // Starts empty in each call, so the time includes growing the array.
      const items: Hero[] = [];
      for (let i = 0; i < ITEM_COUNT; i++) items.push(heroes[i]);
      return items;
    },
    () => {
      const items = new List<Hero>();
      for (let i = 0; i < ITEM_COUNT; i++) items.push(heroes[i]);
      return items;
    },
  ],
  'List index': [
    () => {
      // The sum is returned so that the loop has a result and can't be dropped as useless work.
      let sum = 0;
      for (let i = 0; i < ITEM_COUNT; i++) sum += array[i].level;
      return sum;
    },
    () => {
      let sum = 0;
      for (let i = 0; i < ITEM_COUNT; i++) sum += list[i].level;
      return sum;
    },
  ],
  'List walk': [
    () => {
      let sum = 0;
      for (const hero of array) sum += hero.id + hero.level;
      return sum;
    },
    () => {
      let sum = 0;
      for (const hero of list) sum += hero.id + hero.level;
      return sum;
    },
  ],
  'List forEach': [
    () => {
      let sum = 0;
      array.forEach((hero) => {
        sum += hero.level;
      });
      return sum;
    },
    () => {
      let sum = 0;
      list.forEach((hero) => {
        sum += hero.level;
      });
      return sum;
    },
  ],
  'List filter': [() => array.filter((hero) => hero.level > 3), () => list.filter((hero) => hero.level > 3)],
  'List map': [() => array.map((hero) => hero.level), () => list.map((hero) => hero.level)],
  'Dictionary add': [
    () => {
      const entries = new Map<number, Hero>();
      for (let i = 0; i < ITEM_COUNT; i++) entries.set(heroes[i].id, heroes[i]);
      return entries;
    },
    () => {
      const entries = new Dictionary<number, Hero>();
      for (let i = 0; i < ITEM_COUNT; i++) entries.add(heroes[i].id, heroes[i]);
      return entries;
    },
  ],
  'Dictionary get': [
    () => {
      let sum = 0;
      // Computes the id by the same formula as `heroes`, so each lookup hits: for `i` = 2 it is
      // 1006, the id of the third hero. If the two formulas differed, reading `level` of a missing
      // entry would throw.
      for (let i = 0; i < ITEM_COUNT; i++) sum += map.get(1000 + i * 3)!.level;
      return sum;
    },
    () => {
      let sum = 0;
      for (let i = 0; i < ITEM_COUNT; i++) sum += dictionary.getValue(1000 + i * 3)!.level;
      return sum;
    },
  ],
  'Dictionary walk': [
    () => {
      let sum = 0;
      map.forEach((hero, id) => {
        sum += hero.level + id;
      });
      return sum;
    },
    () => {
      let sum = 0;
      // Passes the key first, whereas `Map.forEach` passes the value first.
      dictionary.foreach((id, hero) => {
        sum += hero.level + id;
      });
      return sum;
    },
  ],
  'Dictionary filter': [
    () => [...map.values()].filter((hero) => hero.level > 3),
    () => dictionary.getValues().filter((hero) => hero.level > 3),
  ],
  'Dictionary map': [
    () => [...map.values()].map((hero) => hero.level),
    () => dictionary.getValues().map((hero) => hero.level),
  ],
};

export default function measureCollections() {
  return Object.entries(cases).map(([name, [builtIn, ours]]) => {
    const time = medianTimes({ builtIn: () => repeat(builtIn), ours: () => repeat(ours) });
    return ratioRow(`${name}, 2,000 items`, time.ours, time.builtIn, name.startsWith('List') ? 2 : 1.5);
  });
}

/** Repeats the call, because a single one is too short for the clock. */
function repeat(run: () => unknown): void {
  // With 2,000 items per call, one timed run handles 100,000 items. Both sides repeat equally
  // often, so the count cancels out in the ratio.
  for (let i = 0; i < 50; i++) run();
}
