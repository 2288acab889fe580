import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { itemLoaderOf } from '../item/entities';
import { CommonButtonComponent } from './CommonButtonComponent';

declare module '#engine/layout/Parts' {
  interface Parts {
    ColorCostBtnComponent: ColorCostBtnComponent;
  }
}

const white = 0xffffff;
const shortColor = 0xd42a1e;

/** A button that says what a tap on it costs. */
@RefClass
export class ColorCostBtnComponent extends CommonButtonComponent {
  costNode: Node | null = null;
  costIcon: GameSprite | null = null;
  costNum: Label | null = null;
  private isShort = false;

  /** Nothing for what is free. What the player lacks is red. */
  set cost(cost: EntityRecord | null | undefined) {
    this.showCost(cost);
  }

  /** `owned` is for what no bag holds. */
  showCost(cost: EntityRecord | null | undefined, owned = itemLoaderOf(cost)?.hasNum ?? 0): void {
    const { costNode, costIcon, costNum, label } = this;
    const loader = itemLoaderOf(cost);
    if (costNode) costNode.active = !!loader;
    this.hasIcon = true;
    costIcon?.replace(loader?.icon ?? '');
    if (!loader || !costNum) return;
    costNum.string = NumberFormatUtils.formatNumStyle1(loader.num);
    this.isShort = owned < loader.num;
    costNum.color = this.isShort ? shortColor : white;
    if (label) this.paintRims(label.outlineColor);
  }

  /** Words in the place of a price. */
  set remark(text: string) {
    const { costNode, costNum, label } = this;
    if (costNode) costNode.active = text !== '';
    this.hasIcon = false;
    if (!costNum) return;
    costNum.string = text;
    costNum.color = white;
    this.isShort = false;
    if (label) this.paintRims(label.outlineColor);
  }

  setData({ color, label }: { color: BTN_COLOR; label: string }): void {
    this.color = color;
    this.string = label;
  }

  /** Only prices stand on a ground. */
  private set hasIcon(on: boolean) {
    const ground = this.costNode?.getComponent(GameSprite);
    if (ground) ground.enabled = on;
    if (this.costIcon) this.costIcon.node.active = on;
  }

  protected override paintRims(color: number): void {
    super.paintRims(color);
    if (this.costNum) this.costNum.outlineColor = this.isShort ? white : color;
  }
}
