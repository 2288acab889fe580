/*
 * Checks that a fight comes out the same however it is run. Each numbered fight is first decided
 * at once while its rounds are collected, then those rounds are replayed in a scene, and finally
 * the scene simulates the fight itself at two speeds. The runs are compared through a string that
 * holds the final state of each unit.
 */
import { beforeAll, expect, test } from 'vitest';
import { SKILL_TREES } from '#content/skills/index';
import { List } from '#extension/collection/List';
import { type BattleActionVo, BattleRoundVo } from '#proxy/BattleDefProto';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { readTables } from '#sandbox/tables';
import { evenMatch, evenTeams } from '#test/harness/fights';
import { decideFight } from './ai/decideFight';
import { BattleAIMode } from './BattleClientDef';
import { BattlePlay } from './BattlePlay';
import { BattleVo } from './BattleVo';
import { NoBattleBridge } from './IBattleBridge';
import { setSkillTrees } from './skillTrees';

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

const record = (index: number, rounds = new List<BattleRoundVo>()) =>
  new BattleVo({ uuid: `${index}`, battleType: Type.EBattleTypeTest, teams: evenTeams(index), rounds });

/** Plays the fight to its end and tells how everybody is. */
function play(fight: BattleVo, speed = 1): string {
  let isOver = false;
  const scene = new BattlePlay(new NoBattleBridge(), () => {
    isOver = true;
  });
  scene.start(fight);
  scene.blackboard.timeScale = speed;
  for (let frame = 0; !isOver; frame++) {
    // At 60 frames per second this is about 28 minutes of fight, so a fight that hangs fails
    // instead of blocking the run.
    if (frame > 100_000) throw new Error('The fight never ends');
    scene.update(1 / 60);
  }
  return stateOf(scene);
}

const stateOf = ({ blackboard }: BattlePlay) =>
  evenMatch(0)
    .map(({ entityId }) => blackboard.getEntityData(entityId)!)
    .map(({ life, shield, buffs }) => [life, shield, ...buffs.map(({ xId }) => xId)].join())
    .join(' ');

/** The fight decided at once, and its report. */
function decide(index: number) {
  const rounds = new List<BattleRoundVo>();
  const outcome = decideFight(
    evenMatch(index),
    { uuid: `${index}`, maxRound: 15 },
    {
      startOneRound(round) {
        const entry = new BattleRoundVo();
        entry.roundNum = round;
        rounds.add(entry);
      },
      pushBattleRes(action: BattleActionVo) {
        // The replay gets no event results, so it has to reach the same lives without them.
        action.results = action.results.filter(({ isEventRes }) => !isEventRes);
        // Needs startOneRound to have added a round first; with an empty list the index would be
        // -1.
        rounds[rounds.length - 1].actions.add(action);
      },
      pushBattleCmdRes() {},
      endEndRound() {},
      waitClient: () => false,
      onWillFinish() {},
    },
  );
  return { outcome, rounds };
}

test.each([1, 2, 3, 4, 5, 6, 7, 8])('fight %i ends the same way at once, played, and replayed', (index) => {
  const { outcome, rounds } = decide(index);
  const replayed = play(record(index, rounds));
  const lives = [...outcome.entites.values()].map(({ life }) => life);
  // Life comes first in a unit's part, so '350,0,12' yields 350. The lists are compared by
  // position, so both runs must name the units in the same order.
  expect(replayed.split(' ').map((unit) => Number(unit.split(',')[0]))).toEqual(lives);
  for (const speed of [1, 2]) {
    const fight = record(index);
    fight.aiMode = BattleAIMode.NORMAL;
    fight.maxRound = 15;
    expect(play(fight, speed)).toBe(replayed);
    expect(fight.result).toBe(outcome.result);
  }
});
