import { type EntityRecord, type EntityTriple, toRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { itemLoaderOf } from '../item/entities';
import { CommonButtonComponent } from './CommonButtonComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ColorCostBtnComponent: ColorCostBtnComponent;
  }
}

const WHITE = 0xffffff;
const UNAFFORDABLE_COLOR = 0xd42a1e;

/** Icon and amount of one entity in a price. */
interface PriceCell {
  readonly icon: GameSprite;
  readonly num: Label;
  /** Whether the player owns less than needed. */
  isUnaffordable: boolean;
}

/** A button that shows the cost of its action. */
@RefClass
export class ColorCostBtnComponent extends CommonButtonComponent {
  costNode: Node | null = null;
  costIcon: GameSprite | null = null;
  costNum: Label | null = null;
  /** Cells that show the price. The first cell is part of the layout, and the others are copies of it. */
  private readonly cells: PriceCell[] = [];

  /** Price in a single currency or item. Empty means free. */
  set cost(cost: EntityRecord | null | undefined) {
    this.showCost(cost);
  }

  /** Price that may consist of several entities. Empty means free. */
  set price(costs: readonly EntityTriple[]) {
    this.showCosts(costs.map(toRecord));
  }

  /**
   * Shows a price that consists of one entity. `owned` is the amount that the player has. It is only needed if the
   * entity isn't stored in the bag or the wallet.
   */
  showCost(cost: EntityRecord | null | undefined, owned?: number): void {
    this.showCosts(cost ? [cost] : [], owned);
  }

  private showCosts(costs: readonly EntityRecord[], owned?: number): void {
    const loaders = costs.flatMap((cost) => itemLoaderOf(cost) ?? []);
    if (this.costNode) this.costNode.active = loaders.length > 0;
    this.hasIcon = true;
    this.createCells(loaders.length);
    for (const [i, cell] of this.cells.entries()) {
      const loader = loaders[i];
      cell.icon.replace(loader?.icon ?? '');
      cell.icon.node.active = cell.num.node.active = i === 0 || loader !== undefined;
      cell.isUnaffordable = loader !== undefined && (owned ?? loader.hasNum) < loader.num;
      if (!loader) continue;
      cell.num.string = NumberFormatUtils.formatNumStyle1(loader.num);
      cell.num.color = cell.isUnaffordable ? UNAFFORDABLE_COLOR : WHITE;
    }
    if (this.label) this.setOutlineColor(this.label.outlineColor);
  }

  private createCells(count: number): void {
    const { cells, costNode, costIcon, costNum } = this;
    if (!costNode || !costIcon || !costNum) return;
    if (cells.length === 0) cells.push({ icon: costIcon, num: costNum, isUnaffordable: false });
    while (cells.length < count) {
      const [icon, num] = [clone(costIcon.node), clone(costNum.node)];
      costNode.addChild(icon);
      costNode.addChild(num);
      cells.push({ icon: icon.getComponent(GameSprite)!, num: num.getComponent(Label)!, isUnaffordable: false });
    }
  }

  /** Text shown instead of a price. */
  set remark(text: string) {
    this.showCosts([]);
    if (this.costNode) this.costNode.active = text !== '';
    this.hasIcon = false;
    if (!this.costNum) return;
    this.costNum.string = text;
    this.costNum.color = WHITE;
  }

  setData({ color, label }: { color: BTN_COLOR; label: string }): void {
    this.color = color;
    this.string = label;
  }

  /**
   * Shows or hides the icon and the background of the price. Both are hidden while a text is shown instead of a price.
   */
  private set hasIcon(on: boolean) {
    const background = this.costNode?.getComponent(GameSprite);
    if (background) background.enabled = on;
    if (this.costIcon) this.costIcon.node.active = on;
  }

  protected override setOutlineColor(color: number): void {
    super.setOutlineColor(color);
    for (const { num, isUnaffordable } of this.cells) num.outlineColor = isUnaffordable ? WHITE : color;
  }
}
