import type { ChampionLO } from '#config/tables/challenge';

/** What a row of a tower shows: its roof, a floor, or the foot of the tree. */
export interface FloorData {
  /** None for the foot. */
  readonly cfg?: ChampionLO;
  readonly isTop?: boolean;
  readonly isBottom?: boolean;
  readonly curTowerMinFloor: number;
  readonly curTowerMaxFloor: number;
  readonly curTowerPassedFloor: number;
}

export interface TowerRow {
  /** Counts from the foot, which is 0. */
  readonly alterOptiId: number;
  readonly floorData: FloorData;
  /** While the player flies to the next tower, `floorData` is only for `floor2`; `floor1` still shows this. */
  readonly onleFloor2?: FloorData;
  /** So far to the right stands the next tower. */
  readonly xOffset: number;
}
