/*
 * Runs the weekly boss for guild members and the rankings based on it. A challenge checks the
 * entry conditions, uses up a try and hands the saved score to `fightBoss`, which raises `maxHurt`
 * in that same object. Scores are reset on the first read in a new week or day, not by a timer, so
 * code must read them through `getCurrentScore`. When a week ends, a job ranks players and guilds
 * by damage and mails the rewards.
 */
import { ConfigMgr } from '#config/ConfigMgr';
import { type BossAction, getServerBossAction, serverBossOfWeek } from '#config/challenges/bosses';
import { ServerBossBossLO } from '#config/tables/challenge';
import { dayOf, nextDay, nextWeek, weekdayOf, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import * as ServerBossProto from '#proxy/ServerBossProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import { countProgress } from '#sandbox/common/taskProgress';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { type ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { BossError } from '#sandbox/errors/challenges';
import { guildMembership } from '../guild/guilds';
import { rankMembersByGuild, registerGuildRanking, sumOverMembers } from '../guild/ranking';
import { isModuleOpen, requireOpen } from '../player/unlocks';
import { mailRankRewards, rankByValue, registerPlayerRanking } from '../ranking/rankings';
import { fightBoss } from './fightBoss';
import { getRobotDamage } from './getRobotDamage';

const bossState = playerState('serverBoss', () => ({
  week: 0,
  maxHurt: 0,
  day: 0,
  used: 0,
  buyTimes: 0,
}));

/** Returns the player's highest damage of this week, and the tries that the player has used and bought today. */
export function getCurrentScore(player: Player) {
  const score = bossState(player);
  const [week, day] = [weekOf(player.now), dayOf(player.now)];
  // The two resets are separate because damage counts for the whole week, but tries only for a
  // day. Callers get the state object itself and record tries by writing to it.
  if (score.week !== week) Object.assign(score, { week, maxHurt: 0 });
  if (score.day !== day) Object.assign(score, { day, used: 0, buyTimes: 0 });
  return score;
}

function scoreInfoOf(player: Player) {
  const { used, buyTimes, maxHurt } = getCurrentScore(player);
  // The test command changes `used` directly, so it can be negative, which adds tries. With 3
  // daily tries, 1 bought and 2 used, 2 are left.
  const times = Math.max(0, ConfigMgr.getConstValue('ServerBossDailyChallengeCount') + buyTimes - used);
  return { times, buyTimes, maxHurt };
}

const isInGuild = (player: Player): boolean => guildMembership(player).guildId !== 0;

export const createServerBossInfo = (player: Player) => ({
  bossInfo: { code: serverBossOfWeek(weekOf(player.now)) },
  info: scoreInfoOf(player),
  guildInfo: { warId: weekOf(player.now) },
});

const ERRORS_BY_ACTION: { readonly [step in BossAction]?: ErrorCode } = {
  guildless: BossError.NoGuild,
  buy: BossError.NoTriesLeft,
};

handleRequests(ServerBossProto, {
  GetServerBossInfo: ({ player }) => createServerBossInfo(player),

  Challenge({ player }) {
    requireOpen(player, Module.ServerBoss);
    const errorCode = ERRORS_BY_ACTION[getServerBossAction({ ...scoreInfoOf(player), isInGuild: isInGuild(player) })];
    const boss = ServerBossBossLO.get(serverBossOfWeek(weekOf(player.now)));
    // A step that isn't in `ERRORS_BY_ACTION` gives no error code, so the fight goes ahead if
    // there is a boss. Because this throws before `used` is raised, a refused challenge costs no
    // try.
    if (errorCode || !boss) throw new RequestError(errorCode ?? BossError.NoBossNow);
    const score = getCurrentScore(player);
    score.used++;
    countProgress(player, TaskSubType.ServerBossChallengeTimes);
    fightBoss(player, Module.ServerBoss, boss, score);
    return { info: scoreInfoOf(player) };
  },

  BuyTimes({ player }, { num = 0, done }) {
    requireOpen(player, Module.ServerBoss);
    const score = getCurrentScore(player);
    // `bought` must be the number before this purchase, so `buyTimes` is raised afterwards. It
    // also stays unchanged if the charge throws.
    const clientCost = chargeDailyPurchase(
      player,
      { moduleId: Module.ServerBoss, bought: score.buyTimes },
      { num, done },
    );
    score.buyTimes += num;
    return { info: scoreInfoOf(player), clientCost };
  },
});

const { RankingTypePlayerServerBossHurt: PLAYER_RANKING, RankingTypeGuildServerBossHurt: GUILD_RANKING } = Ranking;

/**
 * Factor for robots' damage: a fight against the boss of the week has nearly twice as many rounds as one against the
 * boss of the day.
 */
const ROUNDS_FACTOR = 1.9;

/** Returns the highest damage of a robot in this week. Robots fight once a day. */
function getRobotMaxDamage(player: Player): number {
  const days = Array.from({ length: weekdayOf(player.now) }, (_, i) => player.now - i * DAY);
  // Past days are evaluated at their last second, when the robot has already fought, because its
  // fight time is below 0.9 of a day. Today counts only up to now. If `weekdayOf` returns 3, the
  // list covers today and the two days before.
  const damages = days.map((now, i) => getRobotDamage(player, i === 0 ? now : nextDay(now) - 1));
  return Math.round(ROUNDS_FACTOR * Math.max(...damages));
}

function getMaxDamageOfWeek(player: Player): number {
  if (!isModuleOpen(player, Module.ServerBoss)) return 0;
  return player.isRobot ? getRobotMaxDamage(player) : getCurrentScore(player).maxHurt;
}

registerPlayerRanking(PLAYER_RANKING, getMaxDamageOfWeek, Module.ServerBoss);
registerGuildRanking(GUILD_RANKING, sumOverMembers(getMaxDamageOfWeek));

/**
 * Pays the rewards for the rankings of the week that has just ended. Only guild members who have fought get rewards.
 */
recurringJob('serverBossWeek', nextWeek, (world) => {
  // Both rankings are computed as of one second earlier, while the old week is still the current
  // one. In the new week, `getCurrentScore` would first set `maxHurt` to 0, and robots would be
  // judged by the new week's days.
  const [rankedPlayers, rankedGuilds] = world.transactAt(world.now - 1, () => [
    rankByValue(world.allPlayers, getMaxDamageOfWeek),
    rankMembersByGuild(world, getMaxDamageOfWeek),
  ]);
  mailRankRewards(rankedPlayers, PLAYER_RANKING, Mail.EMailTypeServerBossPlayerHurt);
  mailRankRewards(rankedGuilds, GUILD_RANKING, Mail.EMailTypeServerBossGuildHurt);
});
