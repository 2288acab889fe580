import { drawByWeight } from '#config/drawByWeight';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Activities with twelve prizes around a track. Each lap draws one of them. */
export const PRIZE_RING_CODES = [Code.Turntable, Code.ImmortalTreasure] as const;
export type RingCode = (typeof PRIZE_RING_CODES)[number];

/** Numbers of laps that can be started at once. */
export const LAP_COUNTS = [1, 10] as const;

export type RingSlot = readonly [place: number, weight: number, prizes: readonly EntityTriple[]];

interface Ring {
  content: readonly [cost: readonly [EntityTriple], slots: readonly RingSlot[], star?: GuaranteedReward];
  data: { readonly luck: number };
  /** The drawn prizes, in order. */
  answer: { readonly bingo: readonly EntityTriple[] };
}

/** Reward that is guaranteed for `luck` points of luck. Each lap gives one point. */
type GuaranteedReward = readonly [luck: number, rewards: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<RingCode, Ring> {}
}

/**
 * Returns the position of a drawn prize on the track, starting at 1; undefined if the track doesn't contain the item.
 * If several positions have the same item, the one with the closest amount is returned, because amounts may have
 * changed since the client received the track.
 */
export function findPositionOnRing(
  [type, code, num]: EntityTriple,
  prizes: readonly EntityTriple[],
): number | undefined {
  const amountDifference = (position: number) => Math.abs(prizes[position - 1][2] - num);
  const positions = prizes.flatMap((prize, i) => (prize[0] === type && prize[1] === code ? i + 1 : []));
  return positions.sort((a, b) => amountDifference(a) - amountDifference(b))[0];
}

/** Draws a prize by weight. `randomValue` is from 0 to 1. */
export const drawSlot = (slots: readonly RingSlot[], randomValue: number): RingSlot =>
  drawByWeight(slots, ([, weight]) => weight, randomValue)!;
