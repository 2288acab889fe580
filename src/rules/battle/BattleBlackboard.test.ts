/*
 * Checks how the results of a fight change a unit and which calls reach the screen. Each test gets
 * a new board, bound to fight 'a' with one unit of 1000 life, and a screen that records just the
 * calls named here. The tests of results go through `applyTwice`, which executes the same object
 * twice, so their expectations also cover the repetition.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { toList } from '#extension/collection/List';
import { type BattleBaseResVo, BattleResVo } from '#proxy/BattleDefProto';
import { EBuffType_Battle_Enum as Buff } from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { createFight, teamsOf } from '#test/harness/fights';
import { RecordingBridge } from '#test/harness/RecordingBridge';
import { BattleBlackboard } from './BattleBlackboard';
import { BattleEntityData } from './BattleEntityData';

// The buff test expects names and types from the tables, so these have to be read before any
// result is applied.
beforeAll(readTables);

let unit: BattleEntityData;
let screen: RecordingBridge;
let board: BattleBlackboard;
/**
 * Index of the last result. It grows with each call of `applyTwice`, so results count as newer
 * unless a test sets `idxID` itself.
 */
let lastIndex: number;

beforeEach(() => {
  unit = new BattleEntityData(2101);
  unit.life = unit.lifeMax = 1000;
  screen = new RecordingBridge('addDamage', 'addJumpMsg', 'playHit', 'playDying', 'playAction');
  board = new BattleBlackboard(screen, () => {});
  board.bind(createFight('a', teamsOf([], [])), [unit]);
  lastIndex = 0;
});

/** Executes a result twice and returns the screen's calls. The second execution must have no effect. */
function applyTwice(base: Partial<BattleBaseResVo>, change: Partial<BattleResVo> = {}): string[] {
  const result = Object.assign(new BattleResVo(), { battleUUID: 'a', idxID: ++lastIndex }, change);
  // The result starts from the current state of the unit, so a field that a test leaves out
  // changes nothing.
  const { life, anger, shield } = unit;
  Object.assign(result.baseResVo, { entityId: 2101, life, anger, shield }, base);
  board.executeRes(result);
  board.executeRes(result);
  // Emptying the list keeps the calls of one result out of the next expectation.
  return screen.recordedCalls.splice(0);
}

test('a hit shows its number and reduces life, only once', () => {
  expect(applyTwice({ value: -300, life: 700, anger: 10 })).toEqual(['addDamage 2101 -300 0 0', 'playHit 0 0']);
  expect(unit).toMatchObject({ life: 700, anger: 10 });
  // Without a value there is no number and no animation, but the new life still counts.
  expect(applyTwice({ life: 650 })).toEqual([]);
  expect(unit.life).toBe(650);
  expect(applyTwice({ value: -1, life: 1 }, { battleUUID: 'b' })).toEqual([]);
});

test('the loss of a shield is shown as a separate number', () => {
  applyTwice({ shield: 300 });
  // The shield falls from 300 to 120, which gives the second number, -180.
  expect(applyTwice({ value: -50, shield: 120 })).toEqual([
    'addDamage 2101 -50 0 0',
    'addDamage 2101 -180 0 0',
    'playHit 0 0',
  ]);
});

test('a hit that lands late shows its number, but does not overwrite the newer state of the unit', () => {
  // Index 9 is the newest state. The results 3 and 5 come after it but are older, so life stays
  // 500 and the shield 40.
  applyTwice({ life: 500, shield: 40 }, { idxID: 9 });
  for (const idxID of [3, 5]) {
    const late = applyTwice({ value: -100, life: 800, shield: 0 }, { idxID });
    expect(late).toEqual(['addDamage 2101 -100 0 0', 'playHit 0 0']);
  }
  expect([unit.life, unit.shield]).toEqual([500, 40]);
});

test('buffs are announced, take effect and are removed one by one', () => {
  const added = [Buff.AttackAdd, Buff.Firing].map((type) => ({ type, xId: 7 }));
  expect(applyTwice({ buffAdd: toList(added) })).toEqual(['addJumpMsg 攻击提升 1', 'addJumpMsg 灼烧 0']);
  // Both buffs have the id 7, and one entry in `buffRemove` takes away just the first of them.
  applyTwice({ buffRemove: toList([7]) });
  expect(unit.buffs.map(({ config }) => config?.type)).toEqual([Buff.Firing]);
  const account = toList([{ type: Buff.Firing, value: -60 }]);
  expect(applyTwice({ buffAccount: account, life: 0 })).toEqual([`addDamage 2101 -60 0 ${Buff.Firing}`, 'playDying']);
  expect(unit.isDead).toBe(true);
});

// With life 10, the small unit loses 1, and the big one loses half of its life, 5, instead of
// more.
test.each([
  [500, 9],
  [100_000, 5],
])('for a unit with maximum life %i, a fake hit leaves %i of 10 life', (lifeMax, left) => {
  Object.assign(unit, { lifeMax, life: 10 });
  expect(applyTwice({ value: -900 }, { isSham: true })).toEqual([
    'addDamage 2101 -900 0 0',
    'playAction 2101 hit 1 true 0',
  ]);
  expect(unit.life).toBe(left);
});

test('a screen that is attached later shows which units are moving', () => {
  board.setEntityMoveSpeed(2101, 1);
  const lateScreen = new RecordingBridge('setMoveSpeed');
  board.attachScreen(lateScreen);
  expect(lateScreen.recordedCalls).toEqual(['setMoveSpeed 2101 1']);
});
