import { ConstLO } from '#config/tables/constant';
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { SeasonArenaInfoP_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import { type EntityTriple, grant, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { rankOf, registerPlayerRanking } from '../ranking/rankings';
import { fightHistoryOf } from './fights';
import { drawRivals, toRivalRecord } from './rivals';
import { arenaStrengthOf, isInSeason, pointsOf } from './season';

declare module '#config/tables/constant' {
  interface Constants {
    /** Tickets that every player gets each day. */
    SeasonArenaDailyTickets: readonly EntityTriple[];
  }
}

for (const type of [Ranking.RankingTypeSeasonArenaDaily, Ranking.RankingTypeSeasonArenaWeek])
  registerPlayerRanking(type, (player) => (isInSeason(player) ? pointsOf(player) : 0), Module.SeasonArena);

/**
 * State of the season arena for a player on one day: the numbers of fights and purchases, and the opponents whom the
 * player can attack.
 */
const state = playerState('arenaDay', () => ({
  day: 0,
  dailyCount: 0,
  buyCount: 0,
  /** Number of times that robots have attacked the player today. */
  attacks: 0,
  rivals: [] as number[],
  /** Number of opponent lists drawn for the player. It is the random seed of the next list. */
  draws: 0,
}));

/** Price of a fight that isn't free. */
export const getFightPrice = (): readonly EntityTriple[] => ConstLO.value('SeasonArenaChallengeCosts') ?? [];

/**
 * Starts a new day at the player's first request and returns the daily tickets. Returns undefined on later requests of
 * that day.
 */
export function beginDay(player: Player): Reward | undefined {
  const dayState = state(player);
  const day = dayOf(player.now);
  if (dayState.day === day) return undefined;
  Object.assign(dayState, { day, dailyCount: 0, buyCount: 0, attacks: 0 });
  offerRivals(player);
  return grant(player, ConstLO.value('SeasonArenaDailyTickets') ?? []);
}

export const arenaDayOf = state;

export function offerRivals(player: Player, exceptId?: number): void {
  const dayState = state(player);
  const random = seededRandom(player.id, dayState.day, `rivals ${++dayState.draws}`);
  dayState.rivals = drawRivals(player, random, exceptId).map(({ id }) => id);
}

/** State of the season arena for a player, as sent to the client. */
export const arenaInfoOf = (player: Player) => {
  const { dailyCount, buyCount, rivals } = state(player);
  return {
    info: {
      dailyCount,
      buyCount,
      news: fightHistoryOf(player).news,
      grade: pointsOf(player),
      fightCap: arenaStrengthOf(player),
      rank: rankOf(player, Ranking.RankingTypeSeasonArenaDaily),
    },
    rivals: rivals.map((id) => toRivalRecord(player, player.world.findPlayer(id))),
  };
};

export const pushArenaState = (player: Player): void =>
  player.push(SeasonArenaInfoP_SeasonArena_S2C, arenaInfoOf(player));
