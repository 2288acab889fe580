import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** So many are eaten at once. */
export const MOST_EATEN = 10;

/** An item, and how many points it is. */
export type Cake = readonly [code: number, points: number];
export type Present = readonly [id: number, points: number, rewards: readonly EntityTriple[]];

/** What the client asks for. */
export enum Eating {
  Eat = 1,
  TakePresent = 2,
}

interface MoonCakes {
  /** What may be in a cake, with its weight. */
  config: readonly (readonly [prize: EntityTriple, weight: number])[];
  content: readonly [cakes: readonly Cake[], presents: readonly Present[]];
  /** The points, and the presents that the player has taken. */
  data: { readonly grade: number; readonly targeted: readonly number[] };
  /** What was in the cakes. */
  answer: { readonly bingo?: readonly EntityTriple[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.MoonCakeEating]: MoonCakes;
  }
}

/** Presents are taken one after the other. Nothing once all are. */
export const nextPresent = ([, presents]: MoonCakes['content'], { targeted }: MoonCakes['data']): Present | undefined =>
  presents.find(([id]) => !targeted.includes(id));

export const isReached = ([, points]: Present, { grade }: MoonCakes['data']): boolean => grade >= points;

/** What the button of a cake offers. */
export const bitesOf = (owned: number): number => Math.min(MOST_EATEN, Math.max(1, owned));
