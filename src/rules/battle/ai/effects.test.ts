/*
 * Checks effect numbers, the life of buffs, taunts and passive skills against the real tables.
 * Nearly everything runs in the small fight from `createTestFight`, whose `put` and `endRound` act
 * on the first enemy and return what was reported. The round stays at 1 until `endRound` raises
 * it, so the number of its calls decides when buffs end.
 */
import { beforeAll, expect, test } from 'vitest';
import type { Attributes } from '#config/growth/attributes';
import { type BuffName, buffCode } from '#content/tables/rows/buffs';
import { BattleResVo } from '#proxy/BattleDefProto';
import {
  EAttrType_Battle_Enum as Attr,
  BattleNumberSource_Battle_Enum as Source,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { BattleEntityData } from '../BattleEntityData';
import { BattleAISkillEffectData } from './BattleAISkillData';
import { BattleAIWorldData } from './BattleAIWorldData';
import { doBuffLstOnRoundEnd, executeBuffList } from './buffs';
import { getNumericalSource } from './damage';
import { chooseTargets } from './targets';

// `executeBuffList` stops at a code without a table row, so the tables must be there before any
// buff is added.
beforeAll(readTables);

const SILENT_AGENCY = {
  startOneRound() {},
  pushBattleRes() {},
  pushBattleCmdRes() {},
  endEndRound() {},
  waitClient: () => false,
  onWillFinish() {},
};

/** Creates a fight of one attacker, 1101, against three enemies. */
function createTestFight(attrs: Attributes = {}, skills: number[] = []) {
  // All four units get the same skills and attributes, the attacker included. Values in `attrs`
  // replace the defaults because they are spread last.
  const units = [1101, 2101, 2102, 2103].map((id) => {
    const unit = new BattleEntityData(id);
    unit.life = unit.lifeMax = 1000;
    unit.skillLst = skills;
    unit.attr = JSON.stringify({ [Attr.Life]: 1000, [Attr.Atk]: 200, [Attr.Defence]: 100, ...attrs });
    return unit;
  });
  const world = new BattleAIWorldData(SILENT_AGENCY, units, { uuid: 'a fight', maxRound: 15 });
  world.round = 1;
  // Relies on `entites` yielding the units in the order of the ids above.
  const [hero, enemy, ...others] = world.entites.values();
  const addBuffs = (...names: BuffName[]) => {
    // A fresh result for each call, so the returned lists contain only the changes of that call.
    // Its buffs come from the hero, whose attack of 200 sets the damage of fire and poison.
    const result = new BattleResVo();
    executeBuffList(enemy, names.map(buffCode), world, result, hero);
    return result.baseResVo;
  };
  // Returns undefined if the buffs had nothing to report. The round is raised last, so that buffs
  // are checked against the round that ends.
  const endRound = () => {
    world.beginAction(0, 0);
    doBuffLstOnRoundEnd(enemy, world);
    world.round++;
    return world.action.results[0]?.baseResVo;
  };
  return { world, hero, foe: enemy, others, put: addBuffs, endRound };
}

const createEffect = (change: Partial<BattleAISkillEffectData>) =>
  Object.assign(new BattleAISkillEffectData(0, 0, false), change);

// Row by row: 1000 - 333 = 667 lost life, half of it is 333.5, rounded up to 334. An attack of
// 1201 stays 1201, a critical hit makes it 1201 * 1.3 = 1561.3, so 1562, and a coefficient of 300
// gives 360.3, so 361. Any other source gives 0, even with a critical hit.
test.each([
  { source: Source.TMLife, coefficient: 500, life: 333, crit: false, number: 334 },
  { source: Source.AtkP, coefficient: 1000, life: 1000, crit: false, number: 1201 },
  { source: Source.AtkP, coefficient: 1000, life: 1000, crit: true, number: 1562 },
  { source: Source.AtkP, coefficient: 300, life: 1000, crit: false, number: 361 },
  { source: 0 as const, coefficient: 1000, life: 1, crit: true, number: 0 },
])(
  'an effect with source $source and a coefficient of $coefficient gives $number',
  ({ source, coefficient, life, crit, number }) => {
    const { hero, foe: enemy } = createTestFight({ [Attr.Atk]: 1201, [Attr.CritHurt]: 0.5, [Attr.CritHurtFree]: 0.2 });
    enemy.life = life;
    const status = crit ? 1 << Status.Crit : 0;
    expect(getNumericalSource(hero, enemy, createEffect({ numericalSource: source, coefficient }), status)).toBe(
      number,
    );
  },
);

test('buffs change attributes while they last, and restore them exactly', () => {
  const { foe: enemy, put: addBuffs, endRound } = createTestFight();
  // The same buff twice makes two entries with their own ids; they aren't merged.
  expect(addBuffs('rage', 'rage').buffAdd).toMatchObject([{ xId: 1 }, { xId: 2 }]);
  addBuffs('weaken', 'sunder');
  expect([enemy.getAttr(Attr.Atk), enemy.getAttr(Attr.Defence)]).toEqual([250, 60]);
  expect(endRound()).toBeUndefined();
  expect(endRound()).toBeUndefined();
  // Buffs that end at the same time are in the same result.
  expect(endRound()?.buffRemove).toEqual([4, 3, 2, 1]);
  expect([enemy.getAttr(Attr.Atk), enemy.getAttr(Attr.Defence)]).toEqual([200, 100]);
});

test('fire and poison take life at the end of each round, regeneration restores it', () => {
  const { foe: enemy, put: addBuffs, endRound } = createTestFight();
  addBuffs('shield', 'burn', 'poison');
  expect(enemy.shield).toBe(150);
  // The shield absorbs the 60 fire damage, but not the 40 poison damage.
  expect(endRound()).toMatchObject({ life: 960, shield: 90 });
  // Cleansing takes away fire and poison, so the account has a single entry, the 40 that brings
  // life from 960 back to 1000.
  addBuffs('cleanse', 'regeneration');
  expect(endRound()).toMatchObject({ life: 1000, buffAccount: [{ value: 40 }] });
});

test('immunity prevents harmful buffs, dispelling removes helpful ones, cleansing removes harmful ones', () => {
  const { foe: enemy, put: addBuffs } = createTestFight();
  addBuffs('immunity', 'stun', 'rage');
  expect(enemy.buffLst).toHaveLength(2);
  // The ids show that the blocked stun never used one: immunity is 1 and rage is 2. With immunity
  // gone, the next stun gets through.
  expect(addBuffs('dispel').buffRemove).toEqual([1, 2]);
  addBuffs('stun', 'silence');
  expect(enemy.status).toBe(3);
  expect(addBuffs('cleanse').buffRemove).toEqual([3, 4]);
  expect(enemy.status).toBe(0);
});

test('a taunted unit attacks the unit that taunted it', () => {
  const { world, foe: enemy, others, hero } = createTestFight();
  const frontEnemyEffect = createEffect({ targetType: 3, hurtTarget: 2, hurtTargetNum: 1 });
  expect(chooseTargets(hero, frontEnemyEffect, world, world.random)).toEqual([enemy]);
  // The last argument is the source of the taunt, so the hero now has to attack unit 2103 instead
  // of the first enemy.
  executeBuffList(hero, [buffCode('taunt')], world, new BattleResVo(), others[1]);
  expect(chooseTargets(hero, frontEnemyEffect, world, world.random)).toEqual([others[1]]);
});

test('a passive skill is triggered by events once per round', () => {
  const { hero, foe: enemy, put: addBuffs, endRound } = createTestFight({}, [3013]);
  // Both buffs raise events, yet the shield is granted once. After the round has changed, the next
  // buff adds another 150.
  addBuffs('stun', 'freeze');
  expect([enemy.shield, hero.shield]).toEqual([150, 0]);
  endRound();
  addBuffs('silence');
  expect(enemy.shield).toBe(300);
});
