/*
 * Shows a relic that could be spent, with its first basic attribute and the number of chosen
 * pieces. The row keeps no count of its own: a tap on the button passes its data to `choose`, and
 * the owner of the list answers with new data for the rows. A tap on the cell opens the details
 * instead.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { nameColor } from '../../common/nameColor';
import { entityRecordOf, getBasicAttrs, magicalRowOf, type UpgradeMaterial } from '../magicalData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalUpStarItemSelectPanelItem: MagicalUpStarItemSelectPanelItem;
  }
}

export interface StarMaterial extends UpgradeMaterial {
  /**
   * Pieces of this relic that are chosen at the moment; 0 if it is not part of the price.
   */
  readonly chooseNum: number;
  /** Adds a piece, or removes all chosen pieces of this relic if no more can be added. */
  readonly choose: (material: StarMaterial) => void;
}

/** Row with a relic that can be spent on a star. */
@RefClass
export class MagicalUpStarItemSelectPanelItem extends BaseItemRenderComponent<StarMaterial | null> {
  cell: BaseItem | null = null;
  lock: Node | null = null;
  lb_name: Label | null = null;
  attrs: ListView | null = null;
  lb_desc: Label | null = null;
  lb_count: Label | null = null;
  btn_choose: GameButton | null = null;

  override onEnable(): void {
    const { btn_choose: button, cell } = this;
    const cellButton = cell?.getComponent(GameButton);
    // Reads `data` at the time of the tap, because the row can get other data after it was
    // enabled.
    if (button) this.listen(button, BtnEventType.OnTouchTap, () => this.data?.choose(this.data));
    if (cellButton) this.listen(cellButton, BtnEventType.OnTouchTap, this.showDetails);
  }

  override dataChanged(): void {
    const { data, cell, lock, lb_name: label, attrs, lb_desc, lb_count: count, btn_choose: button } = this;
    if (!data || !cell || !lock || !label || !attrs || !lb_desc || !count || !button) return;
    const { magicalInfo, locked, chooseNum } = data;
    // A relic without a config row still shows, with empty texts and the name color of 1.
    const { name = '', desc = '', color = 1 } = magicalRowOf(magicalInfo) ?? {};
    cell.data = entityRecordOf(magicalInfo);
    lock.active = locked;
    label.string = name;
    label.color = nameColor(color);
    attrs.dataProvider = getBasicAttrs(magicalInfo).slice(0, 1);
    lb_desc.string = desc;
    // A relic without `num` counts as one piece, as it does when the price is checked.
    count.string = `${chooseNum}/${magicalInfo.num ?? 1}`;
    // Locked relics stay in the list, but without the button they cannot be chosen.
    count.node.active = button.node.active = !locked;
  }

  private showDetails(): void {
    const { uuid } = this.data?.magicalInfo ?? {};
    // The details open without their operation buttons, as the player is only looking here.
    if (uuid) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: uuid, notShowOperateBtn: true });
  }
}
