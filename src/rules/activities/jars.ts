import { drawByWeight } from '#config/drawByWeight';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ContentOf } from './types';

/** Number of jars on each floor. */
export const JARS_PER_FLOOR = 36;

/** Kinds of floors. They repeat in this order. */
export enum Act340CanType {
  LOW = 1,
  MID,
  HIGH,
}
const FLOOR_KINDS = 3;
export const floorKindOf = (floor: number): Act340CanType => ((floor - 1) % FLOOR_KINDS) + 1;

/** A possible treasure of a floor. It can be found at most `most` times per run. */
export type Treasure = readonly [code: number, reward: EntityTriple, most: number];
/** Possible content of a jar that doesn't contain the treasure. */
export type JarContent = readonly [code: number, weight: number, reward: EntityTriple];

type TreasureCounts = Readonly<Record<number, number>>;

interface JarsData {
  readonly layerNum: number;
  readonly poollayerK: Act340CanType;
  /** Code of what was found in each jar; 0 if the jar is unbroken. */
  readonly zMap: readonly number[];
  readonly bigReward: { readonly code: number; readonly targeted: 0 | 1 };
  readonly extra?: {
    /** How often each treasure was found in this run. */
    readonly taken: TreasureCounts;
    /** For each kind of floor, the code of the treasure that the player has chosen. */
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
        finds: readonly JarContent[],
        specials: readonly JarContent[],
        /** For each kind of floor, the number of jars that contain one of the `specials`. */
        hidden: readonly [low: number, mid: number, high: number],
        cost: readonly [EntityTriple],
      ];
      data: JarsData;
    };
  }
}

/** Returns the treasures that a kind of floor can contain; an empty list for an unknown kind. */
export const treasuresOfKind = (
  [low, mid, high]: ContentOf<Code.NanGuaDeng>,
  kind: Act340CanType,
): readonly Treasure[] => [low, mid, high][kind - 1] ?? [];

/**
 * Returns how often each treasure was found in this run. Some servers only report the treasure of the current floor.
 */
export const countFoundTreasures = ({ bigReward: { code, targeted }, extra }: JarsData): TreasureCounts =>
  extra?.taken ?? { [code]: targeted };

export const countTreasuresLeft = ([code, , maxCount]: Treasure, foundCounts: TreasureCounts): number =>
  Math.max(0, maxCount - (foundCounts[code] ?? 0));

/** Returns the treasure that the player has chosen. If this treasure is used up, returns the first one that is left. */
export const chooseTreasure = (
  treasures: readonly Treasure[],
  foundCounts: TreasureCounts,
  chosenCode?: number,
): Treasure => {
  const left = treasures.filter((each) => countTreasuresLeft(each, foundCounts) > 0);
  return left.find(([code]) => code === chosenCode) ?? left[0] ?? treasures[treasures.length - 1];
};

/** Draws what a jar contains. `randomValue` is from 0 to 1. */
export const drawJarContent = (contents: readonly JarContent[], randomValue: number): JarContent =>
  drawByWeight(contents, ([, weight]) => weight, randomValue)!;
