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

/** The third value: whether a way to more is offered, or how many are needed. */
export type ResourceEntry = readonly [type: number, code: number, wayOrNeed?: boolean | number];

export interface ResourceBarData {
  readonly data: readonly ResourceEntry[];
  /** Between the cells. */
  readonly gap?: number;
  /** What the shown amounts have to suffice for. */
  readonly costs?: readonly EntityTriple[];
}

const usualGap = 14;

/** Shows side by side how much the player has of some things. */
@RefClass
export class ResourseBarComponent extends BaseComponent {
  /** Holds the cells, and the list that makes them. */
  itemNode: Node | null = null;

  override onLoad(): void {
    this.itemNode?.getComponent(ListView)?.setItemComponent(ResourseBarItemComponent);
  }

  setData({ data, gap = usualGap, costs = [] }: ResourceBarData): void {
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
