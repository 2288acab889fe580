import { drawByWeight } from '#config/drawByWeight';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ContentOf } from './types';

/** Each floor has so many. */
export const JARS = 36;

/** The kinds of floors follow one another. */
export enum Act340CanType {
  LOW = 1,
  MID,
  HIGH,
}
const KINDS = 3;
export const kindOf = (floor: number): Act340CanType => ((floor - 1) % KINDS) + 1;

/** Can lie in a jar as the treasure of a floor, so many times in a run. */
export type Treasure = readonly [code: number, reward: EntityTriple, most: number];
/** Lies in any other jar. */
export type Find = readonly [code: number, weight: number, reward: EntityTriple];

type Taken = Readonly<Record<number, number>>;

interface JarsData {
  readonly layerNum: number;
  readonly poollayerK: Act340CanType;
  /** What was found in each jar; 0 for one that is whole. */
  readonly zMap: readonly number[];
  readonly bigReward: { readonly code: number; readonly targeted: 0 | 1 };
  readonly extra?: {
    /** How often each treasure was found in this run. */
    readonly taken: Taken;
    /** The treasure of all floors of a kind, where the player has said so. */
    readonly usual: Readonly<Record<number, number>>;
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.NanGuaDeng]: {
      content: readonly [
        low: readonly Treasure[],
        mid: readonly Treasure[],
        high: readonly Treasure[],
        finds: readonly Find[],
        specials: readonly Find[],
        /** How many of these each kind of floor hides. */
        hidden: readonly [low: number, mid: number, high: number],
        cost: readonly [EntityTriple],
      ];
      data: JarsData;
    };
  }
}

/** None for a kind that doesn't exist. */
export const treasuresOn = ([low, mid, high]: ContentOf<Code.NanGuaDeng>, kind: Act340CanType): readonly Treasure[] =>
  [low, mid, high][kind - 1] ?? [];

/** How often each treasure was found; of a server that doesn't say so, only this floor is known. */
export const takenIn = ({ bigReward: { code, targeted }, extra }: JarsData): Taken =>
  extra?.taken ?? { [code]: targeted };

export const leftOf = ([code, , most]: Treasure, taken: Taken): number => Math.max(0, most - (taken[code] ?? 0));

/** The one that the player wants on such floors, or else the first that is left. */
export const treasureFor = (treasures: readonly Treasure[], taken: Taken, wanted?: number): Treasure => {
  const left = treasures.filter((each) => leftOf(each, taken) > 0);
  return left.find(([code]) => code === wanted) ?? left[0] ?? treasures[treasures.length - 1];
};

/** `luck` lies between 0 and 1. */
export const drawFind = (finds: readonly Find[], luck: number): Find =>
  drawByWeight(finds, ([, weight]) => weight, luck)!;
