import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { ChampionFloorItemComp } from './ChampionFloorItemComp';
import type { TowerRow } from './TowerRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChampionDoubleFloorItemComp: ChampionDoubleFloorItemComp;
  }
}

/**
 * A row of the current tower. While the leader flies to the next tower, the same row of the next tower is shown beside
 * it.
 */
@RefClass
export class ChampionDoubleFloorItemComp extends BaseItemRenderComponent<TowerRow> {
  floor1: ChampionFloorItemComp | null = null;
  floor2: ChampionFloorItemComp | null = null;

  override dataChanged(): void {
    const { floorData, onleFloor2, xOffset } = this.data;
    if (this.floor1) this.floor1.data = onleFloor2 ?? floorData;
    this.setFloor2Visible(onleFloor2 !== undefined);
    if (!this.floor2 || !onleFloor2) return;
    this.floor2.node.x = xOffset;
    this.floor2.data = floorData;
  }

  setFloor2Visible(isVisible: boolean): void {
    if (this.floor2) this.floor2.node.active = isVisible;
  }
}
