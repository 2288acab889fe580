import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { itemLoaderOf } from '../item/entities';
import { CommonButtonComponent } from './CommonButtonComponent';

declare module '#engine/layout/Parts' {
  interface Parts {
    ColorCostBtnComponent: ColorCostBtnComponent;
  }
}

const enoughColor = 0xffffff;
const shortColor = 0xff8a7a;

/** A button that says what a tap on it costs. */
@RefClass
export class ColorCostBtnComponent extends CommonButtonComponent {
  costNode: Node | null = null;
  costIcon: GameSprite | null = null;
  costNum: Label | null = null;

  /** Nothing for what is free. What the player lacks is red. */
  set cost(cost: EntityRecord | null | undefined) {
    const { costNode, costIcon, costNum } = this;
    const loader = itemLoaderOf(cost);
    if (costNode) costNode.active = !!loader;
    costIcon?.replace(loader?.icon ?? '');
    if (!loader || !costNum) return;
    costNum.string = NumberFormatUtils.formatNumStyle1(loader.num);
    costNum.color = loader.hasNum < loader.num ? shortColor : enoughColor;
  }

  setData({ color, label }: { color: BTN_COLOR; label: string }): void {
    this.color = color;
    this.string = label;
  }
}
