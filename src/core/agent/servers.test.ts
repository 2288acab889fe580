/*
 * Checks that raw server answers are cleaned and sorted into groups in the expected order.
 */
import { expect, test } from 'vitest';
import { groupServers, readServers } from './servers';

test('lists own servers first, then new ones, then the other groups, latest first', () => {
  const servers = readServers([
    { s_name: 'A', list_name: 'L1', s_Allnum: '2', s_healthStatus: '1' },
    { s_name: 'B', list_name: 'L2' },
    { s_name: 'C', list_name: 'L1', playerList: { name: 'Ann' } },
    null,
    { s_name: 'D', list_name: 'L2', s_healthStatus: '3' },
  ]);
  const groups = groupServers(servers!).map(({ name, list, allNum }) => [
    name,
    list.map((s) => s.s_name).join(),
    allNum,
  ]);
  // L1 gets index 1, L2 index 2 and the new group 3, so sorting downwards gives D's group, L2, L1.
  expect(groups).toEqual([
    ['我的区服', 'C', 0],
    ['推荐区服', 'D', 0],
    ['L2', 'B,D', 0],
    ['L1', 'A,C', 2],
  ]);
  expect(readServers({ error: 'busy' })).toBeUndefined();
});
