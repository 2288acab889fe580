import { List } from '#extension/collection/List';

/**
 * Runs `work` and returns how often it looks something up in a map or goes through a list. Players, their state and
 * table rows are read in these ways. Throws if the limit is exceeded.
 */
export function countLookups(maxLookups: number, work: () => void): number {
  const { get } = Map.prototype;
  const { forEach } = List.prototype;
  let lookups = 0;
  const countLookup = () => {
    if (++lookups % maxLookups === 0) throw new Error('Too many look-ups: the work may never end');
  };
  Map.prototype.get = function (key) {
    countLookup();
    return get.call(this, key);
  };
  List.prototype.forEach = function (callback) {
    countLookup();
    forEach.call(this, callback);
  };
  try {
    work();
  } finally {
    Map.prototype.get = get;
    List.prototype.forEach = forEach;
  }
  return lookups;
}
