import { expect, test } from 'vitest';
import { Dictionary } from './Dictionary';
import { List } from './List';

test('a dictionary keeps the order in which keys were added, even of numbers', () => {
  const names = new Dictionary<number, string>();
  names.add(30, 'a');
  names.add(1, 'b');
  names.add(20, 'c');
  expect([names.getKeyByIndex(0), names.getValueByIndex(2), names.length]).toEqual([30, 'c', 3]);

  names.setValue(30, 'A');
  names.setValue(5, 'd');
  expect(names.getKeyByIndex(3)).toBe(5);
  expect(names.removeAt(0)).toBe('A');
  expect(names.removeAt(-1)).toBeUndefined();
  expect(names.remove(20)).toBe('c');
  expect([names.getKeyByIndex(0), names.getKeyByIndex(1), names.length]).toEqual([1, 5, 2]);
  expect([...names]).toEqual([
    [1, 'b'],
    [5, 'd'],
  ]);

  names.getKeys().forEach((key) => {
    names.remove(key);
  });
  expect(names.length).toBe(0);
});

test('a dictionary supports the index operator, which never adds keys', () => {
  const views = new Dictionary<string | number, string>();
  views.add('HangUpView', 'idle');
  views.add(7, 'seven');
  expect(views[7]).toBe('seven');
  expect(Reflect.get(views, 'HangUpView')).toBe('idle');
  expect(views[8]).toBeUndefined();
  expect(`${views}`).toBe('[object Object]');
  expect(views.length).toBe(2);
});

test('a list contains the given items, even if it is a single number', () => {
  expect(new List(7).length).toBe(1);
  const list = new List(1, 2, 3);
  list.insert(0, 0);
  list.insert(99, 4);
  list.remove(2);
  list.remove(99);
  expect([list.removeAt(-1), list.removeAt(9), list.get(-1), list.get(4)]).toEqual(Array(4).fill(undefined));
  expect([...list]).toEqual([0, 1, 3, 4]);
  expect([list.shift(), list.pop(), list.getIndexByFunc((item) => item === 9)]).toEqual([0, 4, -1]);
  expect(new List().getRandom()).toBeUndefined();
});

test('map, filter, slice and concat of a list return new lists', () => {
  const list = new List(5, 6, 7);
  const results = [
    list.map((item) => item * 2),
    list.filter((item) => item === 6),
    list.slice(1),
    list.concat(new List(8), 9),
  ];
  expect(results.map((result) => result instanceof List && result.getArray())).toEqual([
    [10, 12, 14],
    [6],
    [6, 7],
    [5, 6, 7, 8, 9],
  ]);
  expect(list.splice(0, 2)).toEqual([5, 6]);
  expect(list.cloneJsList()).toEqual([7]);
});

test('a read-only collection refuses writes', () => {
  const list = new List(1);
  const dictionary = new Dictionary<number, string>();
  dictionary.add(1, 'a');
  list.setReadonly(true);
  dictionary.setReadonly(true);
  expect(() => list.add(2)).toThrow();
  expect(() => list.clear()).toThrow();
  expect(() => dictionary.setValue(2, 'b')).toThrow();
  expect(() => dictionary.removeAt(0)).toThrow();
  expect([list.length, dictionary.getKeyByIndex(0)]).toEqual([1, 1]);
});
