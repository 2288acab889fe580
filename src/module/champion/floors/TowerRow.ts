import type { ChampionLO } from '#config/tables/challenge';

/** Content of a row: the roof of a tower, a floor, or the foot. */
export interface FloorData {
  /** Undefined for the foot. */
  readonly cfg?: ChampionLO;
  readonly isTop?: boolean;
  readonly isBottom?: boolean;
  readonly curTowerMinFloor: number;
  readonly curTowerMaxFloor: number;
  readonly curTowerPassedFloor: number;
}

export interface TowerRow {
  /** Index of the row, counted from the foot, which is 0. */
  readonly alterOptiId: number;
  readonly floorData: FloorData;
  /**
   * Floor of the old tower, only set while the leader flies to the next tower. `floor1` then shows the old floor, and
   * `floor2` shows `floorData`.
   */
  readonly onleFloor2?: FloorData;
  /** Distance to the next tower, in pixels. */
  readonly xOffset: number;
}
