import { drawByWeight } from '#config/drawByWeight';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Twelve prizes around a track: each run draws one of them. */
export const RINGS = [Code.Turntable, Code.ImmortalTreasure] as const;
export type RingCode = (typeof RINGS)[number];

/** So many runs can be had at once. */
export const RUN_TIMES = [1, 10] as const;

export type RingSlot = readonly [place: number, weight: number, prizes: readonly EntityTriple[]];

interface Ring {
  content: readonly [cost: readonly [EntityTriple], slots: readonly RingSlot[], star?: Star];
  data: { readonly luck: number };
  /** What was drawn, in order. */
  answer: { readonly bingo: readonly EntityTriple[] };
}

/** Each run is a point of luck, and so many of them bring something for sure. */
type Star = readonly [luck: number, rewards: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<RingCode, Ring> {}
}

/**
 * The place at which something was drawn from the prizes around the track, if it lies there. Of several with the same thing it is
 * that with the nearest amount: it may have been worth a little less when the track was described.
 */
export function placeOf([type, code, num]: EntityTriple, prizes: readonly EntityTriple[]): number | undefined {
  const offBy = (place: number) => Math.abs(prizes[place - 1][2] - num);
  const places = prizes.flatMap((prize, i) => (prize[0] === type && prize[1] === code ? i + 1 : []));
  return places.sort((a, b) => offBy(a) - offBy(b))[0];
}

/** `luck` lies between 0 and 1. */
export const drawSlot = (slots: readonly RingSlot[], luck: number): RingSlot =>
  drawByWeight(slots, ([, weight]) => weight, luck)!;
