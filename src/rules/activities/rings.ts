import { drawByWeight } from '#config/drawByWeight';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Twelve prizes around a track: each run draws one of them. */
export const RINGS = [Code.Turntable, Code.ImmortalTreasure] as const;
export type RingCode = (typeof RINGS)[number];

/** So many runs can be had at once. */
export const RUN_TIMES = [1, 10] as const;

export type RingSlot = readonly [place: number, weight: number, prizes: readonly [EntityTriple]];

interface Ring {
  content: readonly [cost: readonly [EntityTriple], slots: readonly RingSlot[], star?: Star];
  data: { readonly foodASecond: number; readonly luck: number };
  /** The places of what was drawn, in order. */
  answer: { readonly drawn: readonly number[] };
}

/** Each run is a point of luck, and so many of them bring something for sure. */
type Star = readonly [luck: number, rewards: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<RingCode, Ring> {}
}

/** `luck` lies between 0 and 1. */
export const drawSlot = (slots: readonly RingSlot[], luck: number): RingSlot =>
  drawByWeight(slots, ([, weight]) => weight, luck)!;
