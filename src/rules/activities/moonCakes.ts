import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Maximum number of cakes eaten at once. */
export const MAX_CAKES_EATEN = 10;

/** A cake: the code of the item, and the points that the player gets for eating it. */
export type Cake = readonly [code: number, points: number];
export type Present = readonly [id: number, points: number, rewards: readonly EntityTriple[]];

/** Operations that the client can request. */
export enum MoonCakeOperation {
  Eat = 1,
  TakePresent = 2,
}

interface MoonCakes {
  /** Possible contents of a cake, with the weights for drawing one of them. */
  config: readonly (readonly [prize: EntityTriple, weight: number])[];
  content: readonly [cakes: readonly Cake[], presents: readonly Present[]];
  /** The player's points, and the ids of the claimed presents. */
  data: { readonly grade: number; readonly targeted: readonly number[] };
  /** Contents of the eaten cakes. */
  answer: { readonly bingo?: readonly EntityTriple[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.MoonCakeEating]: MoonCakes;
  }
}

/** Returns the next present to be claimed; undefined if all are claimed. Presents are claimed one after the other. */
export const getNextPresent = (
  [, presents]: MoonCakes['content'],
  { targeted }: MoonCakes['data'],
): Present | undefined => presents.find(([id]) => !targeted.includes(id));

export const isPresentReached = ([, points]: Present, { grade }: MoonCakes['data']): boolean => grade >= points;

/** Returns the number of cakes that the button offers to eat. */
export const countCakesToEat = (owned: number): number => Math.min(MAX_CAKES_EATEN, Math.max(1, owned));
