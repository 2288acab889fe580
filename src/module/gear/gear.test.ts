import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { readTables } from '#sandbox/core/tables';
import { EntityDataParser } from '../entity/EntityDataParser';
import { assignRuneSlots } from './assignRuneSlots';
import type { GearRecord } from './GearStore';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroEquipModule } from './HeroEquipModule';
import { MagicalModule } from './MagicalModule';
import { RuneModule } from './RuneModule';

readTables();

describe.each([
  ['heroArtifacts', HeroArtifactModule],
  ['magicals', MagicalModule],
  ['runes', RuneModule],
  ['equips', HeroEquipModule],
] as const)('%s', (list, { Ins: { store } }) => {
  const addReward = (record: object) => EntityDataParser.Ins.applyReward({ [list]: [record] } as never);
  const subtractCost = (record: object) => EntityDataParser.Ins.applyCost({ [list]: [record] } as never);
  const ownedAmounts = () => Object.fromEntries(store.all.map(({ uuid, num = 1 }: GearRecord) => [uuid, num]));
  beforeEach(() => store.clear());

  test('rewards and costs are applied even before the server has sent the whole list', () => {
    addReward({ uuid: 'a', code: 70011 });
    addReward({ uuid: 'b', code: 70012 });
    addReward({ code: 70013 });
    expect(ownedAmounts()).toEqual({ a: 1, b: 1 });
    addReward({ uuid: 'a', code: 70011, num: 3 });
    subtractCost({ uuid: 'a', num: 2 });
    subtractCost({ uuid: 'b' });
    expect(ownedAmounts()).toEqual({ a: 2 });
    store.update([{ uuid: 'a' }]);
    expect(ownedAmounts()).toEqual({});
  });

  test('rewards and costs are not counted twice after the server has sent the whole list', () => {
    const send = vi.spyOn(SocketMgr.Ins, 'send').mockReset();
    store.update([{ uuid: 'a', code: 70011, num: 5 }], true);
    addReward({ uuid: 'a', code: 70011, num: 2, total: 5 });
    addReward({ uuid: 'b', code: 70012, num: 2 });
    subtractCost({ uuid: 'b', num: 1, total: 1 });
    expect([ownedAmounts(), send.mock.calls.length]).toEqual([{ a: 5, b: 1 }, 0]);
    addReward({ uuid: 'a', code: 70011, num: 2 });
    subtractCost({ uuid: 'a', num: 1 });
    expect(
      [ownedAmounts(), send.mock.calls.length],
      'the client requests the list again if a change has no total',
    ).toEqual([{ a: 5, b: 1 }, 2]);
    store.update([], true);
    expect(ownedAmounts()).toEqual({});
  });
});

test.each([
  ['toy', HeroArtifactModule],
  ['神器', MagicalModule],
])(
  'a new %s replaces the one that the hero wore, even if the server only sends the new one',
  (_, { Ins: { store } }) => {
    store.clear();
    const updateWearers = (...pieces: [uuid: string, heroUuid: string][]) =>
      store.update(pieces.map(([uuid, heroUuid]) => ({ uuid, heroUuid, code: 1 })));
    const worn = () => store.all.map(({ heroUuid }) => heroUuid);
    updateWearers(['a', 'ann'], ['b', ''], ['c', 'bea']);
    updateWearers(['b', 'ann']);
    expect(worn()).toEqual(['', 'ann', 'bea']);
    updateWearers(['a', 'ann']);
    expect(worn()).toEqual(['ann', '', 'bea']);
    updateWearers(['a', 'bea'], ['c', 'ann']);
    expect(worn()).toEqual(['bea', '', 'ann']);
  },
);

test('runes without a slot are put into the next free slots of their colour', () => {
  const worn = [{ code: 70071, pos: 1 }, { code: 70082 }, { code: 70011 }, { code: 70095 }];
  expect(assignRuneSlots(worn).map(({ pos }) => pos)).toEqual([1, 2, 10, 3]);
});
