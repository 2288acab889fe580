import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { CrystalTowerLO } from '#config/tables/challenge';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { CrystalTowerEventType, CrystalTowerModule, countOwnedCrystals } from './CrystalTowerModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CrystalTowerSmallItem: CrystalTowerSmallItem;
  }
}

export interface CrystalTowerSmallItemVo {
  readonly kind: CrystalTowerLO;
  readonly isChosen: boolean;
  /** Whether the player should choose this kind next: the chosen one is used up, and this one isn't. */
  readonly isSuggested: boolean;
}

/** Box for one kind of crystal, with the number that the player has. */
@RefClass
export class CrystalTowerSmallItem extends BaseItemRenderComponent<CrystalTowerSmallItemVo> {
  base_item: BaseItem | null = null;
  chosen: Node | null = null;
  num_lb: Label | null = null;
  red_point: Node | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const { kind, isChosen, isSuggested } = this.data;
    const [type, code] = kind.costs!.triples[0];
    const num = countOwnedCrystals(kind);
    if (this.base_item) {
      this.base_item.data = { type, code };
      this.base_item.node.scale = isChosen ? 1.12 : 1;
      this.base_item.node.opacity = num > 0 || isChosen ? 255 : 150;
    }
    if (this.num_lb) this.num_lb.string = NumberFormatUtils.formatNumStyle1(num);
    if (this.chosen) this.chosen.active = isChosen;
    if (this.red_point) this.red_point.active = isSuggested;
  }

  override onTouch(): void {
    CrystalTowerModule.Ins.dispatchEvent(CrystalTowerEventType.ClickSmallBox, this.data.kind.code);
  }
}
