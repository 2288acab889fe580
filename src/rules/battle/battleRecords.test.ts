import { expect, test } from 'vitest';
import { BattleResVo } from '#proxy/BattleDefProto';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { RandomStream } from '../RandomStream';
import { BattleUtils } from './BattleUtils';

test.each([
  [1105, Type.EBattleTypeHangUpSystem, -234, -240],
  [1105, Type.EBattleTypePvP, -234, -224],
  [2110, Type.EBattleTypeCanyon, 290, -320],
  [1197, Type.EBattleTypeHangUpSystem, -234, 170],
  [2199, Type.EBattleTypeCanyon, 296, 250],
  [2000, Type.EBattleTypePvP, 0, 0],
  [1198, Type.EBattleTypePvP, 0, 0],
])('unit %i stands in fights of type %i at %i, %i', (id, type, x, y) => {
  expect(BattleUtils.GetPosByID(id, type)).toMatchObject({ x, y, z: 0 });
});

test.each([
  [0, '0'],
  [9999.9, '9999'],
  [10_000, '1万'],
  [3_862_999, '386.2万'],
  [-1_250_000_000, '-12.5亿'],
])('formats the number %d as %s', (value, text) => {
  expect(BattleUtils.dealNumDisplay(value)).toBe(text);
});

test('a result without a skill has 0 for all ids', () => {
  expect(new BattleResVo()).toMatchObject({ skillId: 0, effectId: 0, sourceId: 0, entityId: 0 });
});

test('the same seed always gives the same numbers, evenly distributed', () => {
  const stream = new RandomStream('a fight');
  expect(Array.from({ length: 6 }, () => stream.nextInt(1000))).toMatchInlineSnapshot(`
    [
      176,
      381,
      20,
      450,
      448,
      455,
    ]
  `);
  const counts = [0, 0, 0, 0];
  for (let i = 0; i < 40_000; i++) counts[stream.nextInt(4)]++;
  expect(Math.min(...counts)).toBeGreaterThan(9700);
});
