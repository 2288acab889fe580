import { type HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { HOUR } from '#define/Time';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { onCard } from '../player/card';

/** So long does the campaign accumulate at the start, in seconds. */
const STARTING_LIMIT = 8 * HOUR;

/** How a player stands in the idle campaign. */
export const progress = statePart('hangUp', (player) => ({
  sectionId: player.origin.stage,
  /** All stages before this one have paid. */
  paidStage: player.origin.stage,
  round: 1,
  /** Foes come with this share of their strength; 0 until it is known. */
  ease: 0,

  // The pot
  collectedDt: player.now,
  /** Until then its content has been counted. */
  countedDt: 0,
  /** Rare things come in fractions, which wait until they are a whole. */
  pot: [] as Triple[],
  limit: STARTING_LIMIT,
  /** Those who came by the player's link since the last collection. */
  helpers: [] as number[],

  // The fight
  /** Numbers the fights. */
  lastFight: 0,
  /** The fight whose result counts, '' when there is none. */
  openFight: '',
  /** Who fights in it, by entity id. */
  fighters: {} as Record<number, string>,
  /** What each hero has left from the last wave: whoever comes into the formation meanwhile is fresh. */
  lives: {} as Record<string, number>,
  turret: { code: 0, endDt: 0 },

  // Absence
  /** When the player's client last told how a fight ended. */
  reportedDt: player.now,
  /** What the campaign did without the player, who has still to hear of it. */
  absence: { stages: 0, rewards: [] as Triple[] },
}));

onCard((player) => ({ riskLayer: progress(player).sectionId }));

export function challengeInfo(player: Player) {
  const { sectionId, round, turret } = progress(player);
  return { sectionId, round, turretList: turret };
}

/** The waves of a stage, each the key of a `HangUpCreepLO`. */
export const wavesOf = (stage: number): ArrayLike<HangUpCreepLO['id']> => HangUpLO.get(stage)?.round ?? [];
