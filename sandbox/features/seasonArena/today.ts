import { ConstLO } from '#config/tables/constant';
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { SeasonArenaInfoP_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import { grant, type Reward, type Triple } from '#sandbox/common/trade';
import { luckOf } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { rankBy, rankOf } from '../ranking/rankings';
import { fightsOf } from './fights';
import { drawRivals, toRival } from './rivals';
import { pointsOf, strengthIn, takesPart } from './season';

declare module '#config/tables/constant' {
  interface Constants {
    /** What comes on each day. */
    SeasonArenaDailyTickets: readonly Triple[];
  }
}

for (const type of [Ranking.RankingTypeSeasonArenaDaily, Ranking.RankingTypeSeasonArenaWeek])
  rankBy(type, (player) => (takesPart(player) ? pointsOf(player) : 0), Module.SeasonArena);

/** What a player has done on one day, and whom he may attack. */
const state = statePart('arenaDay', () => ({
  day: 0,
  dailyCount: 0,
  buyCount: 0,
  /** How often neighbours have attacked. */
  attacks: 0,
  rivals: [] as number[],
  /** How many lists of rivals there were. */
  draws: 0,
}));

/** What a fight costs that isn't free. */
export const ticket = (): readonly Triple[] => ConstLO.value('SeasonArenaChallengeCosts') ?? [];

/** Begins a day when the first request of it comes; the reward goes with the answer. */
export function beginDay(player: Player): Reward | undefined {
  const own = state(player);
  const day = dayOf(player.now);
  if (own.day === day) return undefined;
  Object.assign(own, { day, dailyCount: 0, buyCount: 0, attacks: 0 });
  offerRivals(player);
  return grant(player, ConstLO.value('SeasonArenaDailyTickets') ?? []);
}

export const today = state;

export function offerRivals(player: Player, exceptId?: number): void {
  const own = state(player);
  const luck = luckOf(player.id, own.day, `rivals ${++own.draws}`);
  own.rivals = drawRivals(player, luck, exceptId).map(({ id }) => id);
}

/** As the client gets it. */
export const standing = (player: Player) => {
  const { dailyCount, buyCount, rivals } = state(player);
  return {
    info: {
      ...{ dailyCount, buyCount, news: fightsOf(player).news, grade: pointsOf(player), fightCap: strengthIn(player) },
      rank: rankOf(player, Ranking.RankingTypeSeasonArenaDaily),
    },
    rivals: rivals.map((id) => toRival(player, player.world.findPlayer(id))),
  };
};

export const tellStanding = (player: Player): void => player.tell(SeasonArenaInfoP_SeasonArena_S2C, standing(player));
