/*
 * Runs whole fights through BattlePlayback in fixed time steps. Final lives, result and unit
 * totals must agree whether a fight is simulated at once, played, replayed or skipped; other tests
 * watch how units enter and how a fight closes. Recorded fights bring their rounds along, while
 * those from createFight are simulated during play and fill in their own. The tests about the
 * ending note the order or time of the scene's callbacks for the last hit and the result.
 */
import { beforeAll, expect, test } from 'vitest';
import { CreepLO } from '#config/tables/creep';
import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { SKILL_TREES } from '#content/skills/index';
import { toList } from '#extension/collection/List';
import { EBattleResult_Battle_Enum, EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { createEvenTeams, createEvenUnits, createFight, playFight, tapField, teamsOf } from '#test/harness/fights';
import { Spectator } from '#test/harness/Spectator';
import { createTorchUnit } from './ai/torch';
import { BattleEnterSceneType } from './BattleClientDef';
import { BattlePlayback } from './BattlePlayback';
import { BattleVo } from './BattleVo';
import { NoBattleBridge } from './IBattleBridge';
import { calculateUnitTotals, simulateWithReport } from './report';
import { setSkillTrees } from './skillTrees';

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

/** Returns the state of all units at the end of a fight. */
const finalStateOf = (fight: BattleVo, speed?: number) => stateOf(playFight(fight, { speed }).scene);
/**
 * Lists units in the order of fight 0 whatever fight was played, which needs the same entity ids
 * in each even fight. A unit with 350 life, no shield and buff 12 reads '350,0,12'.
 */
const stateOf = ({ blackboard }: BattlePlayback) =>
  createEvenUnits(0)
    .map(({ entityId }) => blackboard.getEntityData(entityId)!)
    .map(({ life, shield, buffs }) => [life, shield, ...buffs.map(({ xId }) => xId)].join())
    .join(' ');

test.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'fight %i ends the same way when it is simulated at once, played, and replayed',
  (index) => {
    const uuid = `${index}`;
    const { outcome, rounds } = simulateWithReport(createEvenUnits(index), { uuid, maxRound: 15 });
    const replayed = finalStateOf(
      new BattleVo({
        uuid,
        battleType: EBattleType_Battle_Enum.EBattleTypeTest,
        teams: createEvenTeams(index),
        rounds,
      }),
    );
    const lives = [...outcome.entites.values()].map(({ life }) => life);
    expect(replayed.split(' ').map((unit) => Number(unit.split(',')[0]))).toEqual(lives);
    for (const speed of [1, 2]) {
      // Needs a new record for each speed, because playing writes the rounds and the result into
      // it.
      const fight = createFight(uuid, createEvenTeams(index));
      expect(finalStateOf(fight, speed)).toBe(replayed);
      expect(fight.result).toBe(outcome.result);
      expect(calculateUnitTotals(fight.rounds)).toEqual(calculateUnitTotals(rounds));
    }
  },
);

test('an enemy that is recorded with its enemy code looks like its hero', () => {
  const [{ id, heroId }] = CreepLO.store.getValues();
  const [ours] = createEvenTeams(1);
  const [, { entities }] = createEvenTeams(2);
  // The BattleVo constructor swaps this enemy code for the hero's code, so the model below must
  // come from the hero's avatar.
  entities[0].code = id;
  const { scene } = playFight(createFight('a', teamsOf([...ours.entities], [...entities])));
  const { avatarCode } = HeroLO.get(heroId)!;
  expect(scene.blackboard.getEntityData(entities[0].entityId)?.model).toBe(AvatarLO.get(avatarCode)!.model);
});

test('a boss is invisible until he falls from the sky', () => {
  const screen = new Spectator();
  const scene = new BattlePlayback(screen, () => {});
  const enterType = BattleEnterSceneType.LeftMove_RightDown;
  scene.start(createFight('a', createEvenTeams(1)), {
    battleType: EBattleType_Battle_Enum.EBattleTypeTest,
    enterType,
    bossTips: 'boss',
  });
  const boss = scene.blackboard.getEntityData(2101)!;
  const heights: number[] = [];
  // Covers about 126 frames. Heights are taken before each update and only while the boss is
  // visible, so the first one is where he appears, and a last one of 0 means that he has landed.
  for (let time = 0; time < 2.1; time += 1 / 60) {
    if (boss.visible) heights.push(boss.pos.y - boss.initPos.y);
    screen.update(1 / 60);
    scene.update(1 / 60);
  }
  // The boss is hidden while he is announced and while the ground still moves.
  expect(heights.length).toBeLessThan(50);
  expect(heights[0]).toBeLessThan(1000);
  expect(heights[1]).toBeLessThan(heights[0]);
  expect(heights.at(-1)).toBe(0);
});

test('taps and torches do not hit enemies that have not entered yet', () => {
  const screen = new Spectator();
  const scene = new BattlePlayback(screen, () => {});
  const fight = createFight('a', createEvenTeams(1));
  fight.aiEntitys.add(createTorchUnit(1, 0, 100)!);
  scene.start(fight, {
    battleType: EBattleType_Battle_Enum.EBattleTypeTest,
    enterType: BattleEnterSceneType.LeftMove_RightDown,
    bossTips: 'boss',
  });
  const enemies = [2101, 2102, 2103, 2104, 2105].map((id) => scene.blackboard.getEntityData(id)!);
  const areUnhurt = () => enemies.every(({ life, lifeMax }) => life === lifeMax);
  const step = () => {
    tapField();
    screen.update(1 / 60);
    scene.update(1 / 60);
  };
  // Enemies start above their places and are still entering while one of them is higher than its
  // initial position. Each frame taps the field, but the simulation starts only after the enter
  // action has finished.
  while (enemies.some(({ pos, initPos }) => pos.y > initPos.y)) step();
  expect(areUnhurt()).toBe(true);
  // Half a second of further taps must hurt somebody; otherwise the check above would pass even if
  // taps never did anything.
  for (let i = 0; i < 30; i++) step();
  expect(areUnhurt()).toBe(false);
});

test('a unit that was pushed back starts its attack from its current position', () => {
  let isOver = false;
  const scene = new BattlePlayback(new Spectator(), () => {
    isOver = true;
  });
  scene.start(createFight('0', createEvenTeams(0)));
  const units = createEvenUnits(0).map(({ entityId }) => scene.blackboard.getEntityData(entityId)!);
  let farthest = 0;
  while (!isOver) {
    const before = units.map(({ pos }) => [pos.x, pos.y] as const);
    scene.update(1 / 60);
    const steps = units.map(({ pos }, i) => Math.hypot(pos.x - before[i][0], pos.y - before[i][1]));
    farthest = Math.max(farthest, ...steps);
  }
  // A unit that snapped back to its place before attacking would show up as one big step. The
  // limit of 60 per frame still allows 3600 per second.
  expect(farthest).toBeLessThan(60);
});

test('a skipped fight has the same end as a watched one', () => {
  const uuid = 'skipped';
  const { outcome, rounds } = simulateWithReport(createEvenUnits(1), { uuid, maxRound: 15 });
  const lives = [...outcome.entites.values()].map(({ life }) => life);
  // A recording has no simulation to ask, so skip takes the final lives from these results.
  const entityResults = toList(Array.from(outcome.entites, ([entityId, { life }]) => ({ entityId, life })));
  const report = new BattleVo({
    uuid,
    battleType: EBattleType_Battle_Enum.EBattleTypeTest,
    teams: createEvenTeams(1),
    rounds,
    entityResults,
  });
  for (const fight of [createFight(uuid, createEvenTeams(1)), report]) {
    const { scene, seconds } = playFight(fight, { skipAfter: 5 });
    expect(seconds).toBeLessThan(5.1);
    expect(createEvenUnits(1).map(({ entityId }) => scene.blackboard.getEntityData(entityId)?.life)).toEqual(lives);
    // A simulated fight still writes its remaining actions to the record while it is skipped, so
    // its totals stay complete.
    expect(calculateUnitTotals(fight.rounds)).toEqual(calculateUnitTotals(rounds));
  }
});

test.each([
  ['a plain wave', true, -0.5, 1],
  ['a boss', true, 0.5, 2],
  ['a fight that is not shown', false, 0.5, 0],
])(
  'after the last hit of %s, the result is delayed only if the player can see the fight',
  (_, isSeen, delayEnd, expectedDelay) => {
    // The scene adds a pause of 1.5 seconds plus delayEnd only if the fight is seen: 1.5 - 0.5
    // gives 1, and 1.5 + 0.5 gives 2. Unseen, no pause is added, whatever delayEnd says.
    const screen = isSeen ? new Spectator() : new NoBattleBridge();
    let [time, lastHitTime, endTime] = [0, 0, 0];
    const scene = new BattlePlayback(
      screen,
      () => {
        endTime = time;
      },
      ({ result }) => {
        expect(result).toBe(EBattleResult_Battle_Enum.EBattleResultWin);
        lastHitTime = time;
      },
    );
    scene.start(createFight('a', createEvenTeams(1)), {
      battleType: EBattleType_Battle_Enum.EBattleTypeTest,
      args: { delayEnd },
    });
    for (; !endTime; time += 0.1) scene.update(0.1);
    expect(Math.abs(endTime - lastHitTime - expectedDelay)).toBeLessThan(0.15);
  },
);

test('hiding the game after the last hit ends the fight at once, and only once', () => {
  const calls: string[] = [];
  const scene = new BattlePlayback(
    new Spectator(),
    () => calls.push('result'),
    () => calls.push('over'),
  );
  scene.start(createFight('a', createEvenTeams(1)));
  scene.finishIfDecided();
  expect(calls).toEqual([]);
  // Stops at the last hit, while the pause of 1.5 seconds before the result is still running.
  while (calls.length === 0) scene.update(0.1);
  // The first call drops the pause and ends the fight. The second finds no record left, so neither
  // it nor the long update after it reports a result again.
  for (let i = 0; i < 2; i++) scene.finishIfDecided();
  scene.update(5);
  expect(calls).toEqual(['over', 'result']);
});

test('a fight ends once, however often it is skipped', () => {
  const ended: string[] = [];
  const scene = new BattlePlayback(new NoBattleBridge(), ({ uuid }) => ended.push(uuid));
  scene.start(createFight('a', createEvenTeams(1)));
  for (let i = 0; i < 3; i++) {
    // The end that follows the first skip clears the record, so later skips return early.
    scene.skip();
    scene.update(0.1);
  }
  expect(ended).toEqual(['a']);
});
