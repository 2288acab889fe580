import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import type { Contribution } from '#rules/activities/race';
import { pay } from '#sandbox/common/trade';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { guildOf, membersOf } from '#sandbox/features/guild/guilds';
import { rankMembersByGuild, registerGuildRanking, sumOverMembers } from '#sandbox/features/guild/ranking';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { isModuleOpen } from '#sandbox/features/player/unlocks';
import { mailRankRewards, rankByValue, registerPlayerRanking } from '#sandbox/features/ranking/rankings';

const { RankingTypeActivity23Player: PLAYER_RANKING, RankingTypeActivity23Guild: GUILD_RANKING } = Ranking;

/** Metres that the player has flown on a day. Each day has a new race. */
const dailyFlightOf = playerState('race', () => ({ day: 0, metres: 0 }));

/** Metres per lump of coal, minimum and maximum. */
const [MIN_METRES_PER_COAL, MAX_METRES_PER_COAL] = [270, 330];
/** Number of times that a robot adds coal per day. */
const REFUELS_PER_DAY = 5;
/** Approximate distance that the best robots fly per day, in metres. */
const MAX_ROBOT_METRES = 16_000;

/** Returns the number of metres that a robot has flown today. It depends only on the robot's id and the time. */
function computeRobotMetres({ id, now }: Player): number {
  const random = seededRandom(id, dayOf(now), 'race');
  const fullDistance = 900 + MAX_ROBOT_METRES * random.next() ** 2;
  const dayProgress = 1 - (nextDay(now) - now) / DAY;
  const pastRefuels = Array.from({ length: REFUELS_PER_DAY }, () => random.next()).filter(
    (refuelTime) => refuelTime < dayProgress,
  );
  return Math.round((fullDistance * pastRefuels.length) / REFUELS_PER_DAY);
}

function metresOf(player: Player): number {
  if (!isModuleOpen(player, getActivityModuleId(Code.ResourceRanking))) return 0;
  if (player.isRobot) return computeRobotMetres(player);
  const { day, metres } = dailyFlightOf(player);
  return day === dayOf(player.now) ? metres : 0;
}

function listGuildContributions(player: Player): Contribution[] {
  const guild = guildOf(player);
  if (!guild) return [];
  return membersOf(player.world, guild)
    .map((member) => ({ name: baseInfoOf(member).name ?? '', num: metresOf(member) }))
    .filter(({ num }) => num > 0)
    .sort((a, b) => b.num - a.num);
}

registerActivity({
  code: Code.ResourceRanking,
  dataOf: () => ({}),
  detail: listGuildContributions,
});

registerActivity({
  code: Code.NationalExchange,
  dataOf: () => ({}),
  operate(player, _run, { num }) {
    if (typeof num !== 'number' || !Number.isInteger(num) || num < 1) throw new RequestError(ErrorCode.DamagedRequest);
    const clientCost = pay(player, [[Entity.EEntityTypeItem, rowsOf(Code.NationalExchange)[0], num]]);
    const metres = Math.round(
      num * (MIN_METRES_PER_COAL + (MAX_METRES_PER_COAL - MIN_METRES_PER_COAL) * Math.random()),
    );
    Object.assign(dailyFlightOf(player), { day: dayOf(player.now), metres: metresOf(player) + metres });
    return { clientCost };
  },
});

registerPlayerRanking(PLAYER_RANKING, metresOf);
registerGuildRanking(GUILD_RANKING, sumOverMembers(metresOf));

/**
 * Pays the rewards of the race that has just ended. The ranking of the race's last second counts. Only players who have
 * flown on that day get a reward, so this does nothing on days without a race.
 */
recurringJob('raceDay', nextDay, (world) => {
  const [rankedPlayers, rankedGuilds] = world.transactAt(world.now - 1, () => [
    rankByValue(world.allPlayers, metresOf),
    rankMembersByGuild(world, metresOf),
  ]);
  mailRankRewards(rankedPlayers, PLAYER_RANKING, Mail.EMailTypeRankingTypeActivity23Player);
  mailRankRewards(rankedGuilds, GUILD_RANKING, Mail.EMailTypeRankingTypeActivity23Guild);
});
