import { expect, test } from 'vitest';
import { readTables } from '#sandbox/core/tables';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HeroArtifactModule } from './HeroArtifactModule';
import { HeroEquipModule } from './HeroEquipModule';
import { inSlots } from './inSlots';
import { MagicalModule } from './MagicalModule';
import { RuneModule } from './RuneModule';

readTables();

test.each([
  ['heroArtifacts', HeroArtifactModule],
  ['magicals', MagicalModule],
  ['runes', RuneModule],
  ['equips', HeroEquipModule],
] as const)('%s follow rewards and costs alone', (list, { Ins: { store } }) => {
  const gain = (record: object) => EntityDataParser.Ins.handleClientRewardAndCost({ [list]: [record] } as never);
  const pay = (record: object) =>
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, { [list]: [record] } as never);
  const left = () => store.all.map(({ uuid, num = 1 }: { uuid?: string; num?: number }) => [uuid, num]);
  gain({ uuid: 'a', code: 70011 });
  gain({ uuid: 'b', code: 70012 });
  gain({ code: 70013 });
  expect(left()).toEqual([
    ['a', 1],
    ['b', 1],
  ]);
  gain({ uuid: 'a', code: 70011, num: 3 });
  pay({ uuid: 'a', num: 2 });
  pay({ uuid: 'b' });
  expect(left()).toEqual([['a', 1]]);
  store.update([{ uuid: 'a' }]);
  expect(left()).toEqual([]);
});

test('runes that come without a slot lie in the next free one of their colour', () => {
  const worn = [{ code: 70071, pos: 1 }, { code: 70082 }, { code: 70011 }, { code: 70095 }];
  expect(inSlots(worn).map(({ pos }) => pos)).toEqual([1, 2, 10, 3]);
});
