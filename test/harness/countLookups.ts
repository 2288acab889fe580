import { List } from '#extension/collection/List';

/** Gives how often work looks something up: players, their state and rows all pass here. Whatever takes more than `most` fails. */
export function countLookups(most: number, work: () => void): number {
  const { get } = Map.prototype;
  const { forEach } = List.prototype;
  let lookups = 0;
  const count = () => {
    if (++lookups % most === 0) throw new Error('It goes on and on');
  };
  Map.prototype.get = function (key) {
    count();
    return get.call(this, key);
  };
  List.prototype.forEach = function (see) {
    count();
    forEach.call(this, see);
  };
  try {
    work();
  } finally {
    Map.prototype.get = get;
    List.prototype.forEach = forEach;
  }
  return lookups;
}
