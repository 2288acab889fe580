/*
 * Plays battle nodes on a real blackboard and checks what they do to units and to a recording
 * screen. Before each test, a new screen, blackboard and tree are built, and four units are put on
 * their initial positions: 1101 and 1104 on the left, 2101 and 2104 on the right. A test makes
 * skill results with `results`, starts a node with `play` and passes time with `tree.update`. It
 * then compares positions or the recorded calls, which are lines of text such as `addDamage 2101
 * -5 0 0`.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { SkillBaseLO } from '#config/tables/skill';
import { AudioConfig } from '#define/AudioConfig';
import { List } from '#extension/collection/List';
import { BattleResVo, BattleSkillResVo } from '#proxy/BattleDefProto';
import { EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { createFight, teamsOf } from '#test/harness/fights';
import { RecordingBridge } from '#test/harness/RecordingBridge';
import { BehaviorTreePlayer } from '../../behaviorTree/BehaviorTreePlayer';
import { DirectionType } from '../../behaviorTree/DirectionType';
import { type BtNodeVo, createParser } from '../../behaviorTree/defineNodeType';
import { sequence } from '../../behaviorTree/nodes/composites';
import { hitContainer } from '../../behaviorTree/nodes/decorators';
import { wait } from '../../behaviorTree/nodes/wait';
import { BattleBlackboard } from '../BattleBlackboard';
import { BattleEnterSceneType } from '../BattleClientDef';
import { BattleEntityData } from '../BattleEntityData';
import { BehaviorTreeUtils, EffectPositionBtType, MoveToBtType } from '../BehaviorTreeUtils';
import { setInitialPosition } from '../entities';
import { setSkillTrees } from '../skillTrees';
import { bolt, hit, shot } from './bullets';
import { enterScene } from './entrance';
import { hitBack } from './hitBack';
import { lookAt, moveBack, moveTo } from './moves';
import { playNextSkill } from './playNextSkill';
import { applySkillResults } from './turns';
import { warnOfCriticalHit } from './warnOfCriticalHit';

beforeAll(readTables);

let screen: RecordingBridge;
let blackboard: BattleBlackboard;
let tree: BehaviorTreePlayer;

beforeEach(() => {
  // The arguments name the calls to record. Tests that compare the complete list of recorded calls
  // depend on this choice.
  screen = new RecordingBridge('addDamage', 'setMoveSpeed');
  blackboard = new BattleBlackboard(screen, () => {});
  tree = new BehaviorTreePlayer(blackboard);
  const fight = createFight('a', teamsOf([], []));
  const units = [1101, 1104, 2101, 2104].map((id) => {
    const unit = new BattleEntityData(id);
    unit.life = unit.lifeMax = 1000;
    // The coordinates expected below follow from these positions, for example (-128, 16) for 1101
    // and (113, 16) for 2101.
    setInitialPosition(unit, fight.battleType);
    return unit;
  });
  blackboard.bind(fight, units);
});

/** Results of a skill that `source` uses, one for each target. */
function results(source: number, ...targets: [entityId: number, value: number][]): List<BattleResVo> {
  return new List(
    ...targets.map(([entityId, value], i) => {
      // Each result gets its own skill object, so a test can change the skill of some results
      // without affecting the others.
      const result = new BattleResVo();
      result.skillResVo = Object.assign(new BattleSkillResVo(), { sourceId: source, skillId: 1001, effectId: 10010 });
      Object.assign(result.baseResVo, { entityId, value, life: 900 });
      return Object.assign(result, { battleUUID: 'a', idxID: i + 1 });
    }),
  );
}

/**
 * Rounds the coordinates, since eased and timed movements end on fractions.
 */
const positionOf = (id: number) => {
  const { x, y } = blackboard.getEntityData(id)!.pos;
  return [x, y].map((value) => Math.round(value));
};

const play = (node: BtNodeVo, records?: List<BattleResVo>) => tree.add(createParser(node, blackboard, records));

const { TargetCenter, FriendForceCenter, EnemyForceCenter } = EffectPositionBtType;
/**
 * The list of the left unit includes its ally 1104. The expected middle of the targets, 187.5,
 * still lies among the enemies, so an ally must not count as a target there.
 */
const leftUnitResults = () => results(1101, [2101, 0], [2104, 0], [1104, 0]);
const rightUnitResults = () => results(2101, [1101, 0], [1104, 0]);

test.each([
  ['the middle of the targets', TargetCenter, leftUnitResults, 187.5, -35],
  ['no targets', TargetCenter, () => results(1101, [1104, 0]), 0, -35],
  ["the attackers' side, if no unit acts", FriendForceCenter, () => results(0), -211, -35],
  ["the defenders' side, if no unit acts", EnemyForceCenter, () => results(0), 211, -35],
  ['the enemies of a unit on the right', EnemyForceCenter, rightUnitResults, -211, -35],
])('finds the position of an effect: %s', (_, type, records, x, y) => {
  expect(BehaviorTreeUtils.effectPositionSelecter(blackboard, records(), type)).toMatchObject({ x, y });
});

test.each([
  ['in front of the enemies', MoveToBtType.EnemyField_Front, rightUnitResults, -128, -62],
  ['behind friends', MoveToBtType.FriendField_Behind, rightUnitResults, 250, -62],
  ['to the targets', MoveToBtType.Target, rightUnitResults, -128, -23],
  ['the centre of the field, if no unit acts', MoveToBtType.EnemyField, () => results(0), 0, -35],
])('finds the destination of a move: %s', (_, type, records, x, y) => {
  expect(BehaviorTreeUtils.movePositionSelecter(blackboard, records(), type)).toMatchObject({ x, y });
});

// The hits fall at 0, 0.25 and 0.5 seconds, and a step lasts 0.125, so steps 1, 2 and 4 show
// damage. Unit 2104 has a single result and takes part in the first hit alone. Unit 2101 has four
// results for three hits, so the last hit applies both -3 and -4.
test('each hit applies the next result of every target, and the last hit applies all that are left', () => {
  const records = results(1101, [2101, -1], [2101, -2], [2104, -10], [2101, -3], [2101, -4]);
  play(hit({ Split: [1, 1, 1], TriggerInterval: 0.25 }), records);
  const hitsPerStep = [0, 1, 2, 3, 4].map(() => {
    tree.update(0.125);
    // Emptying the list lets each step see its own calls alone. The third word of a line is the
    // value.
    return screen.recordedCalls.splice(0).map((line) => line.split(' ')[2]);
  });
  expect(hitsPerStep).toEqual([['-1', '-10'], ['-2'], [], ['-3', '-4'], []]);
});

// No `EffectPath` is given, so the hit has to be timed by `Duration` and not by an effect. Two
// steps of 0.25 add up to exactly 0.5 in binary floating point.
test.each([
  ['a shot', shot],
  ['a bolt', bolt],
])('%s hits when its duration is over, even without a visible effect', (_, node) => {
  play(node({ Duration: 0.5 }), results(1101, [2101, -5]));
  tree.update(0.25);
  expect(screen.recordedCalls).toEqual([]);
  tree.update(0.25);
  expect(screen.recordedCalls).toEqual(['addDamage 2101 -5 0 0']);
});

// The critical sound is expected only when the node applies results and the critical hit lands on
// an enemy. The other rows each break one of these conditions and expect the normal sound.
test.each([
  ['a critical blow', hit, 2101, [Status.Crit], 'hit_critical'],
  [
    'the flight before a critical hit',
    () => shot({ Sound: AudioConfig.Hit, IsTriggerAffect: false }),
    2101,
    [Status.Crit],
    'hit',
  ],
  ['a critical hit that is evaded', hit, 2101, [Status.Crit, Status.Miss], 'hit'],
  ['critical healing of an ally', hit, 1104, [Status.Crit], 'hit'],
])('plays one sound for %s', (_, node, target, statusFlags, sound) => {
  const records = results(1101, [2104, -1], [target, -1]);
  // The status is a bit mask and a flag is the number of its bit, so the evaded hit has two bits
  // set. The first result stays without flags: one critical result among several is enough to
  // change the sound.
  for (const flag of statusFlags) records[1].baseResVo.status |= 1 << flag;
  // Records sounds instead of damage. The blackboard and the tree have to be rebuilt too, because
  // each is constructed with the object before it.
  screen = new RecordingBridge('playSound');
  blackboard = new BattleBlackboard(screen, () => {});
  tree = new BehaviorTreePlayer(blackboard);
  play(node({ Sound: AudioConfig.Hit }), records);
  tree.update(1);
  // Two targets are hit, but a single sound is expected.
  expect(screen.recordedCalls).toEqual([`playSound ${sound}`]);
});

test('warns only the targets of a critical hit, and delays the hit until the warning is over', () => {
  const records = results(2101, [1101, -1], [1104, -1]);
  records[1].baseResVo.status = 1 << Status.Crit;
  const warned: unknown[] = [];
  // `push` returns the new length, which is at least 1, so the expression yields 0.5: the seconds
  // that the warning lasts.
  Object.assign(screen, { announceAttack: (...attack: unknown[]) => warned.push(attack) && 0.5 });
  play(sequence(warnOfCriticalHit({ entityID: 2101 }), hit()), records);
  tree.update(0.25);
  // The outer list holds the arguments of each call: the attacker, then the targets of critical
  // hits. Unit 1101 is hit normally and must be missing.
  expect([warned, screen.recordedCalls]).toEqual([[[2101, [1104]]], []]);
  tree.update(0.25);
  tree.update(0.25);
  expect(screen.recordedCalls).toHaveLength(2);
});

test('plays the next skill of the same turn, with its own hits', () => {
  const records = results(1101, [2101, -1], [2104, -2], [2101, -3], [2104, -4]);
  const nextSkill = SkillBaseLO.store.find(({ id, label }) => id > 1001 && label !== '')!;
  // The first two results keep skill 1001 and the last two belong to the next skill, which splits
  // the turn in two.
  for (const record of records.slice(2)) record.skillResVo!.skillId = nextSkill.id;
  // The tree of the next skill also ends with `playNextSkill`. No further skill follows there, so
  // the node has to finish, or the tree would never be done.
  setSkillTrees({ [nextSkill.label]: sequence(hitContainer({ Child: hit() }), playNextSkill({})) });
  const takeShownDamage = () => screen.recordedCalls.splice(0).map((line) => Number(line.split(' ')[2]));
  play(sequence(wait({ Duration: 0.5 }), applySkillResults({}), playNextSkill({})), records);
  tree.update(0.25);
  expect(takeShownDamage()).toEqual([]);
  tree.update(0.25);
  // Both skills show their damage in the step that ends the wait: -1 and -2 from
  // `applySkillResults`, then -3 and -4 from the tree of the next skill.
  expect(takeShownDamage()).toEqual([-1, -2, -3, -4]);
  tree.update(0.25);
  expect(tree.isDone).toBe(true);
});

test('a pushed unit returns to its position, even if the fight ends first', () => {
  // Two results for the same unit in one hit must cause one push: the unit is expected at 113 + 50
  // = 163, not at 213.
  const push = () => play(hit({ IsHitback: true, HitbackDistance: 50 }), results(1101, [2101, -1], [2101, -1]));
  push();
  tree.update(0.01);
  tree.update(0.1);
  expect(positionOf(2101)).toEqual([163, 16]);
  // A second push doesn't reset the first one.
  push();
  tree.update(0.01);
  expect(positionOf(2101)[0]).toBeGreaterThan(150);
  tree.update(1);
  expect(positionOf(2101)).toEqual([113, 16]);
  push();
  tree.update(0.01);
  tree.update(0.05);
  // Clears the tree while the unit is still displaced, so the return has to come from the node's
  // cleanup.
  tree.clear();
  expect(positionOf(2101)).toEqual([113, 16]);
});

test('moves a unit to its target and back, and turns it towards the enemy again', () => {
  play(moveTo({ Target: MoveToBtType.Target, Speed: 1000 }), leftUnitResults());
  tree.update(1);
  expect(positionOf(1101)).toEqual([113, -22]);
  play(lookAt({ Direction: DirectionType.Back }), leftUnitResults());
  // No time needs to pass, since the node turns the unit as soon as it starts.
  tree.update(0);
  expect(blackboard.getEntityData(1101)?.direction).toBe(DirectionType.Back);
  play(moveBack({ Speed: 1000 }), leftUnitResults());
  // The way back is about 244 long. At a speed of 1000, 0.1 seconds cover 100 of it, so the unit
  // is still moving.
  tree.update(0.1);
  expect(positionOf(1101)[0]).toBeLessThan(113);
  tree.update(1);
  expect([...positionOf(1101), blackboard.getEntityData(1101)?.direction]).toEqual([-128, 16, DirectionType.Front]);
});

test('a push never moves a unit off the screen', () => {
  // Unit 1104 starts at -278, so a full push would take it to -398. The limit is the larger of 280
  // and its own distance from the middle, which gives -280. After 0.2 seconds the push is over and
  // the pause still runs; after 1.3 the return, due at 1.2, is complete.
  play(hitBack({ EntityId: 1104, Distance: 120, PushTime: 0.1, PauseTime: 1, ReturnTime: 0.1 }));
  tree.update(0.2);
  expect(positionOf(1104)).toEqual([-280, -62]);
  tree.update(1.1);
  expect(positionOf(1104)).toEqual([-278, -62]);
});

const { LeftStand_RightMove, LeftMove_RightDown, LeftMove_RightMove } = BattleEnterSceneType;

// The columns are the entrance, the first positions of 1101 and 2101, their first speeds and the
// duration. Walking in from 300 away at 1000 per second takes 0.3 seconds. The drop alone takes
// 1000 / 1800, about 0.556, but it is delayed to end with the ground at 0.851.
test.each([
  ['the enemies walk in', LeftStand_RightMove, [-128, 16], [413, 16], ['1101 0', '2101 1'], 0.3],
  [
    'the enemies drop in while the ground moves',
    LeftMove_RightDown,
    [-128, 16],
    [113, 1016],
    ['1101 1', '2101 0'],
    0.851,
  ],
  ['both walk in', LeftMove_RightMove, [-528, 16], [513, 16], ['1101 1', '2101 1'], 0.4],
])('entrance: %s', (_, type, ours, theirs, speeds, seconds) => {
  play(enterScene({ allEntity: [1101, 2101], type }));
  tree.update(0);
  expect([positionOf(1101), positionOf(2101)]).toEqual([ours, theirs]);
  // The first two calls come from the start of the entrance. A unit that has no distance to cover
  // can stop in the same step and add another call, which is cut off here. Emptying the list also
  // ensures that the stop of 2101 checked at the end comes from its arrival.
  expect(screen.recordedCalls.splice(0).slice(0, 2)).toEqual(speeds.map((speed) => `setMoveSpeed ${speed}`));
  // The two steps bracket the expected duration: not done 0.01 seconds before it, done 0.01 after
  // it.
  tree.update(seconds - 0.01);
  expect(tree.isDone).toBe(false);
  tree.update(0.02);
  expect(tree.isDone).toBe(true);
  expect([positionOf(1101), positionOf(2101)]).toEqual([
    [-128, 16],
    [113, 16],
  ]);
  expect(screen.recordedCalls).toContain('setMoveSpeed 2101 0');
});

// This type normally moves the ground for 0.851 seconds. Without units, the ground must not hold
// up the end.
test('an entrance without units ends at once', () => {
  play(enterScene({ allEntity: [], type: LeftMove_RightDown }));
  tree.update(0.01);
  expect(tree.isDone).toBe(true);
});
