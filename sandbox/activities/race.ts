import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { calendarEntryOf, getActivityModuleId } from '#rules/activities/calendar';
import type { Contribution } from '#rules/activities/race';
import { pay } from '#sandbox/common/trade';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { activity, rowsOf } from '#sandbox/features/activity/activity';
import { guildOf, membersOf } from '#sandbox/features/guild/guilds';
import { placesOfMembers, rankGuildsBy, sumOfMembers } from '#sandbox/features/guild/ranking';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { isModuleOpen } from '#sandbox/features/player/unlocks';
import { inOrder, payPlaces, rankBy } from '#sandbox/features/ranking/rankings';

const { RankingTypeActivity23Player: PLAYERS, RankingTypeActivity23Guild: GUILDS } = Ranking;

/** Metres that the player has flown on a day. Each day has a new race. */
const flight = playerState('race', () => ({ day: 0, metres: 0 }));

/** Metres per lump of coal, minimum and maximum. */
const [LEAST, MOST] = [270, 330];
/** Number of times a day that robots add coal, and the distance in metres of the best ones. */
const STOPS = 5;
const FARTHEST = 16_000;

/** Distance of a robot in metres. It depends only on the robot's id and the time. */
function madeMetres({ id, now }: Player): number {
  const luck = seededRandom(id, dayOf(now), 'race');
  const whole = 900 + FARTHEST * luck.next() ** 2;
  const time = 1 - (nextDay(now) - now) / DAY;
  const stops = Array.from({ length: STOPS }, () => luck.next()).filter((stop) => stop < time);
  return Math.round((whole * stops.length) / STOPS);
}

function metresOf(player: Player): number {
  if (!isModuleOpen(player, getActivityModuleId(Code.ResourceRanking))) return 0;
  if (player.isRobot) return madeMetres(player);
  const { day, metres } = flight(player);
  return day === dayOf(player.now) ? metres : 0;
}

function contributions(player: Player): Contribution[] {
  const guild = guildOf(player);
  if (!guild) return [];
  return membersOf(player.world, guild)
    .map((member) => ({ name: baseInfoOf(member).name ?? '', num: metresOf(member) }))
    .filter(({ num }) => num > 0)
    .sort((a, b) => b.num - a.num);
}

activity({
  code: Code.ResourceRanking,
  dataOf: () => ({}),
  detail: contributions,
});

activity({
  code: Code.NationalExchange,
  dataOf: () => ({}),
  operate(player, _run, { num }) {
    if (typeof num !== 'number' || !Number.isInteger(num) || num < 1) throw new RequestError(ErrorCode.DamagedRequest);
    const clientCost = pay(player, [[Entity.EEntityTypeItem, rowsOf(Code.NationalExchange)[0], num]]);
    const metres = Math.round(num * (LEAST + (MOST - LEAST) * Math.random()));
    Object.assign(flight(player), { day: dayOf(player.now), metres: metresOf(player) + metres });
    return { clientCost };
  },
});

rankBy(PLAYERS, metresOf);
rankGuildsBy(GUILDS, sumOfMembers(metresOf));

const isRacing = (now: number): boolean => {
  const run = calendarEntryOf(Code.ResourceRanking)?.runs(
    now,
    { firstDay: 0, last: () => undefined },
    Code.ResourceRanking,
  );
  return run !== undefined && run.startDt <= now;
};

/** Pays the rewards of the race that has just ended, by the ranking of its last second. */
recurringJob('raceDay', nextDay, (world) => {
  const [places, guildPlaces] = world.transactAt(world.now - 1, () =>
    isRacing(world.now) ? [inOrder(world.allPlayers, metresOf), placesOfMembers(world, metresOf)] : [[], []],
  );
  payPlaces(places, PLAYERS, Mail.EMailTypeRankingTypeActivity23Player);
  payPlaces(guildPlaces, GUILDS, Mail.EMailTypeRankingTypeActivity23Guild);
});
