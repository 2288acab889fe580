import type { ListView } from '#component/list/ListView';
import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ChampionLO } from '#config/tables/challenge';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import type { ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ChampionModule } from './ChampionModule';
import { ChampionDoubleFloorItemComp } from './floors/ChampionDoubleFloorItemComp';
import type { FloorData, TowerRow } from './floors/TowerRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TowerScene: TowerScene;
  }
}

/** From one tower to the next. */
export const _bgImgCycleWidth = 1080;

/** Where somebody stands: beside the den, above the lower edge of the row; or on the cat's head, which is the roof. */
const ON_BOARD: Point = { x: -118, y: 62 };
const ON_ROOF: Point = { x: 0, y: 208 };

/** The tower where the player is. Its rows count from the foot, which is 0; the roof is the last one. */
@RefClass
export class TowerScene extends BaseComponent {
  scroll: ScrollView | null = null;
  /** All that scrolls. Its upper edge is 0. */
  tower: Node | null = null;
  towerContent: ScrollerListComponent | null = null;
  bgList: ListView | null = null;

  /** The row of the floor that the player fights for. On the roof he stands until he has opened the chest. */
  get presentRow(): number {
    const [first, last] = ChampionModule.Ins.tower;
    return Math.min(ChampionModule.Ins.floorId, last + 1) - first + 1;
  }

  /** How far the tower is scrolled. */
  get offset(): number {
    return this.scroll!.getScrollOffset().y;
  }

  private get rows(): number {
    return this.towerContent?.dataProvider.length ?? 0;
  }

  private get lineUp(): Arrangement {
    return this.towerContent!.content!.getComponent(Arrangement)!;
  }

  private get rowHeight(): number {
    return this.towerContent!.item!.height + this.lineUp.spacingY;
  }

  /** With `onlyFloor2` the rows are those of the tower to the right; here stands still the one that was shown before. */
  _updateFloorList(onlyFloor2 = false): void {
    const { towerContent, tower, bgList, rows: before } = this;
    if (!towerContent || !tower || !bgList) return;
    const left = onlyFloor2 ? (towerContent.dataProvider as TowerRow[]) : [];
    towerContent.dataProvider = floorsOf(ChampionModule.Ins).map(
      (floorData, i, { length }): TowerRow => ({
        alterOptiId: length - 1 - i,
        floorData,
        onleFloor2: left[i]?.floorData,
        xOffset: _bgImgCycleWidth,
      }),
    );
    towerContent.updateLayout();
    if (this.rows === before) return;
    const { paddingTop, paddingBottom } = this.lineUp;
    tower.height = paddingTop + paddingBottom + this.rowHeight * this.rows;
    bgList.node.y = -tower.height;
    const tiles = Math.ceil(tower.height / bgList.itemHeight);
    bgList.dataProvider = Array.from({ length: tiles }, (_, i) => ({ index: tiles - 1 - i }));
  }

  /** How far the tower is scrolled when a row stands at the lower edge of the screen. */
  _getFloorScrollOffsetY(row: number): number {
    const { paddingTop, paddingBottom } = this.lineUp;
    const y = paddingTop + this.rowHeight * (this.rows - row) + (row <= 0 ? paddingBottom : 0);
    return Math.max(0, y - this.scroll!.node.height);
  }

  /** Brings the row into sight, with the one below it. */
  _scrollToFloor(row: number, seconds = 1): void {
    const offset = this._getFloorScrollOffsetY(Math.max(0, row - 1));
    if (Math.abs(this.offset - offset) >= 1) this.scrollTo(offset, seconds);
  }

  scrollTo(offset: number, seconds = 0): void {
    this.scroll!.scrollToOffset(0, offset, seconds);
  }

  /** The place on a row, in the tower. */
  placeOn(row: number): Point {
    const { x, y } = row === this.rows - 1 ? ON_ROOF : ON_BOARD;
    return { x, y: y - this.lineUp.paddingTop - this.rowHeight * (this.rows - row) };
  }

  /** Whatever hangs there swings. */
  tremble(): void {
    for (const row of this.towerContent!.shownComponents) {
      if (row instanceof ChampionDoubleFloorItemComp) row.floor1?.swing();
    }
  }
}

/** From the roof down to the foot. */
function floorsOf({ tower: [first, last], floorId }: ChampionModule): FloorData[] {
  const bounds = { curTowerMinFloor: first, curTowerMaxFloor: last, curTowerPassedFloor: floorId - 1 };
  const floors = Array.from({ length: last - first + 1 }, (_, i) => ({ cfg: ChampionLO.get(last - i), ...bounds }));
  return [{ cfg: ChampionLO.get(last), isTop: true, ...bounds }, ...floors, { isBottom: true, ...bounds }];
}
