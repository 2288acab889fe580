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

/** Distance between two towers, in pixels. */
export const _bgImgCycleWidth = 1080;

/** Position of the leader on a floor, relative to its row. */
const LEADER_ON_FLOOR: Point = { x: -118, y: 62 };
/** Position of the leader on the roof of the tower. */
const LEADER_ON_ROOF: Point = { x: 0, y: 208 };

/** The tower that the player is climbing. Its rows are counted from the foot, which is 0; the roof is the last one. */
@RefClass
export class TowerScene extends BaseComponent {
  scroll: ScrollView | null = null;
  /** Contains everything that scrolls. Its upper edge is at 0. */
  tower: Node | null = null;
  towerContent: ScrollerListComponent | null = null;
  bgList: ListView | null = null;

  /**
   * Row of the floor that the player fights for. After the last floor it is the roof, until the chest there has been
   * opened.
   */
  get currentRow(): number {
    const [first, last] = ChampionModule.Ins.tower;
    return Math.min(ChampionModule.Ins.floorId, last + 1) - first + 1;
  }

  /** Scroll position of the tower, in pixels. */
  get scrollOffset(): number {
    return this.scroll!.getScrollOffset().y;
  }

  private get rowCount(): number {
    return this.towerContent?.dataProvider.length ?? 0;
  }

  private get rowLayout(): Arrangement {
    return this.towerContent!.content!.getComponent(Arrangement)!;
  }

  private get rowHeight(): number {
    return this.towerContent!.item!.height + this.rowLayout.spacingY;
  }

  /**
   * Updates the rows of the towers. If `onlyFloor2` is true, only the next tower shows the new floors, and the current
   * tower keeps its old floors.
   */
  _updateFloorList(onlyFloor2 = false): void {
    const { towerContent, tower, bgList, rowCount: previousCount } = this;
    if (!towerContent || !tower || !bgList) return;
    const oldRows = onlyFloor2 ? (towerContent.dataProvider as TowerRow[]) : [];
    towerContent.dataProvider = createFloorData(ChampionModule.Ins).map(
      (floorData, i, { length }): TowerRow => ({
        alterOptiId: length - 1 - i,
        floorData,
        onleFloor2: oldRows[i]?.floorData,
        xOffset: _bgImgCycleWidth,
      }),
    );
    towerContent.updateLayout();
    if (this.rowCount === previousCount) return;
    const { paddingTop, paddingBottom } = this.rowLayout;
    tower.height = paddingTop + paddingBottom + this.rowHeight * this.rowCount;
    bgList.node.y = -tower.height;
    const tileCount = Math.ceil(tower.height / bgList.itemHeight);
    bgList.dataProvider = Array.from({ length: tileCount }, (_, i) => ({ index: tileCount - 1 - i }));
  }

  /** Returns the scroll position at which a row is at the lower edge of the screen. */
  _getFloorScrollOffsetY(row: number): number {
    const { paddingTop, paddingBottom } = this.rowLayout;
    const y = paddingTop + this.rowHeight * (this.rowCount - row) + (row <= 0 ? paddingBottom : 0);
    return Math.max(0, y - this.scroll!.node.height);
  }

  /** Scrolls until the row and the one below it are visible. */
  _scrollToFloor(row: number, seconds = 1): void {
    const offset = this._getFloorScrollOffsetY(Math.max(0, row - 1));
    if (Math.abs(this.scrollOffset - offset) >= 1) this.scrollTo(offset, seconds);
  }

  scrollTo(offset: number, seconds = 0): void {
    this.scroll!.scrollToOffset(0, offset, seconds);
  }

  /** Returns the leader's position on a row, relative to the tower. */
  getLeaderPosition(row: number): Point {
    const { x, y } = row === this.rowCount - 1 ? LEADER_ON_ROOF : LEADER_ON_FLOOR;
    return { x, y: y - this.rowLayout.paddingTop - this.rowHeight * (this.rowCount - row) };
  }

  /** Lets the toys that hang on the floors swing. */
  swingToys(): void {
    for (const row of this.towerContent!.shownComponents) {
      if (row instanceof ChampionDoubleFloorItemComp) row.floor1?.swingToy();
    }
  }
}

/** Returns the rows of the tower, from the roof down to the foot. */
function createFloorData({ tower: [first, last], floorId }: ChampionModule): FloorData[] {
  const floorRange = { curTowerMinFloor: first, curTowerMaxFloor: last, curTowerPassedFloor: floorId - 1 };
  const floors = Array.from({ length: last - first + 1 }, (_, i) => ({ cfg: ChampionLO.get(last - i), ...floorRange }));
  return [{ cfg: ChampionLO.get(last), isTop: true, ...floorRange }, ...floors, { isBottom: true, ...floorRange }];
}
