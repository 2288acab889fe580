/*
 * Runs the boss of the day and its player ranking. A challenge passes today's score to
 * `fightBoss`, which raises `maxHurt` in place, so the reply and the ranking read the new value
 * from the same state. Robots have no stored score here; their damage is computed whenever the
 * ranking asks for it.
 */
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import * as TrialBossProto from '#proxy/TrialBossProto';
import { getTrialBossAt } from '#rules/trialBoss';
import { countProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { BossError } from '#sandbox/errors/challenges';
import { isModuleOpen, requireOpen } from '../player/unlocks';
import { registerPlayerRanking } from '../ranking/rankings';
import { fightBoss } from './fightBoss';
import { getRobotDamage } from './getRobotDamage';

const bossState = playerState('trialBoss', () => ({ day: 0, maxHurt: 0 }));

function getTodaysScore(player: Player) {
  const score = bossState(player);
  const day = dayOf(player.now);
  // `fightBoss` pays only for tiers above `maxHurt`, so this reset also lets the player earn the
  // tiers again each day. If today's best is 500 and a fight does 800, the tiers from 501 to 800
  // are paid.
  if (score.day !== day) Object.assign(score, { day, maxHurt: 0 });
  return score;
}

handleRequests(TrialBossProto, {
  GetTrialBossInfo: ({ player }) => ({ info: getTodaysScore(player) }),

  /** Starts a fight against the boss of the day. There is no limit, because only the highest damage counts. */
  Challenge({ player }) {
    requireOpen(player, Module.TrialBoss);
    const boss = getTrialBossAt(player.now);
    if (!boss) throw new RequestError(BossError.NoBossNow);
    countProgress(player, TaskSubType.TrialBossTimes);
    fightBoss(player, Module.TrialBoss, boss, getTodaysScore(player));
    return { info: getTodaysScore(player) };
  },
});

registerPlayerRanking(
  Ranking.RankingTypeTrialBossHurt,
  (player) => {
    if (!isModuleOpen(player, Module.TrialBoss)) return 0;
    return player.isRobot ? getRobotDamage(player, player.now) : getTodaysScore(player).maxHurt;
  },
  Module.TrialBoss,
);
