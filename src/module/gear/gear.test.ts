import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { readTables } from '#sandbox/core/tables';
import { EntityDataParser } from '../entity/EntityDataParser';
import type { GearRecord } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroEquipModule } from './HeroEquipModule';
import { inSlots } from './inSlots';
import { MagicalModule } from './MagicalModule';
import { RuneModule } from './RuneModule';

readTables();

describe.each([
  ['heroArtifacts', HeroArtifactModule],
  ['magicals', MagicalModule],
  ['runes', RuneModule],
  ['equips', HeroEquipModule],
] as const)('%s', (list, { Ins: { store } }) => {
  const gain = (record: object) => EntityDataParser.Ins.applyReward({ [list]: [record] } as never);
  const pay = (record: object) => EntityDataParser.Ins.applyCost({ [list]: [record] } as never);
  const left = () => Object.fromEntries(store.all.map(({ uuid, num = 1 }: GearRecord) => [uuid, num]));
  beforeEach(() => store.clear());

  test('apply rewards and costs before the server has sent the list', () => {
    gain({ uuid: 'a', code: 70011 });
    gain({ uuid: 'b', code: 70012 });
    gain({ code: 70013 });
    expect(left()).toEqual({ a: 1, b: 1 });
    gain({ uuid: 'a', code: 70011, num: 3 });
    pay({ uuid: 'a', num: 2 });
    pay({ uuid: 'b' });
    expect(left()).toEqual({ a: 2 });
    store.update([{ uuid: 'a' }]);
    expect(left()).toEqual({});
  });

  test('do not count a reward or cost twice after the server has sent the list', () => {
    const send = vi.spyOn(SocketMgr.Ins, 'send').mockReset();
    store.update([{ uuid: 'a', code: 70011, num: 5 }], true);
    gain({ uuid: 'a', code: 70011, num: 2, total: 5 });
    gain({ uuid: 'b', code: 70012, num: 2 });
    pay({ uuid: 'b', num: 1, total: 1 });
    expect([left(), send.mock.calls.length]).toEqual([{ a: 5, b: 1 }, 0]);
    gain({ uuid: 'a', code: 70011, num: 2 });
    pay({ uuid: 'a', num: 1 });
    expect([left(), send.mock.calls.length], 'the client requests the list again if a change has no total').toEqual([
      { a: 5, b: 1 },
      2,
    ]);
    store.update([], true);
    expect(left()).toEqual({});
  });
});

test.each([
  ['toy', HeroArtifactModule],
  ['神器', MagicalModule],
])('a %s replaces the one its hero wore, even if the server only pushes the new one', (_, { Ins: { store } }) => {
  store.clear();
  const put = (...pieces: [uuid: string, heroUuid: string][]) =>
    store.update(pieces.map(([uuid, heroUuid]) => ({ uuid, heroUuid, code: 1 })));
  const worn = () => store.all.map(({ heroUuid }) => heroUuid);
  put(['a', 'ann'], ['b', ''], ['c', 'bea']);
  put(['b', 'ann']);
  expect(worn()).toEqual(['', 'ann', 'bea']);
  put(['a', 'ann']);
  expect(worn()).toEqual(['ann', '', 'bea']);
  put(['a', 'bea'], ['c', 'ann']);
  expect(worn()).toEqual(['bea', '', 'ann']);
});

test('runes without a slot are put into the next free slots of their colour', () => {
  const worn = [{ code: 70071, pos: 1 }, { code: 70082 }, { code: 70011 }, { code: 70095 }];
  expect(inSlots(worn).map(({ pos }) => pos)).toEqual([1, 2, 10, 3]);
});
