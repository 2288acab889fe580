import { ListView } from '#component/list/ListView';
import type { EntityTriple } from '#config/schema/entities';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { type ResourceItem, ResourseBarItemComponent } from './ResourseBarItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ResourseBarComponent: ResourseBarComponent;
  }
}

/** Resource to show. `wayOrNeed` is the needed amount, or true to show a button for getting more of the resource. */
export type ResourceEntry = readonly [type: number, code: number, wayOrNeed?: boolean | number];

export interface ResourceBarData {
  readonly data: readonly ResourceEntry[];
  /** Distance between the cells. */
  readonly gap?: number;
  /** Costs whose amounts are shown beside the owned amounts. */
  readonly costs?: readonly EntityTriple[];
}

const DEFAULT_GAP = 14;

/** Shows how much the player has of several resources, side by side. */
@RefClass
export class ResourseBarComponent extends BaseComponent {
  /** Node with the list of the cells. */
  itemNode: Node | null = null;

  override onLoad(): void {
    this.itemNode?.getComponent(ListView)?.setItemComponent(ResourseBarItemComponent);
  }

  setData({ data, gap = DEFAULT_GAP, costs = [] }: ResourceBarData): void {
    const list = this.itemNode?.getComponent(ListView);
    const row = this.itemNode?.getComponent(Arrangement);
    if (row) row.spacingX = gap;
    if (!list) return;
    list.dataProvider = data.map(([type, code, wayOrNeed]): ResourceItem => {
      const cost = costs.find((each) => each[0] === type && each[1] === code);
      const num = typeof wayOrNeed === 'number' ? wayOrNeed : cost?.[2];
      return { type, code, num, hasWay: wayOrNeed === true };
    });
  }
}
