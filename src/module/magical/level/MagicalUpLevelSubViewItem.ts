/*
 * Displays one material with its chosen and owned number, and turns taps into changes of the
 * choice. The cell itself adds a piece, the minus button removes one, and a long touch opens the
 * details. Nothing is counted here: the change goes to the page through onChooseNumUpdate, and the
 * new number comes back as data.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { LongTouchComponent } from '#component/widget/LongTouchComponent';
import { LongTouchEventType } from '#component/widget/widgetEvents';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { entityRecordOf, type UpgradeMaterial } from '../magicalData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalUpLevelSubViewItem: MagicalUpLevelSubViewItem;
  }
}

export interface MaterialChoice extends UpgradeMaterial {
  readonly chooseNum: number;
  readonly onChooseNumUpdate: (choice: MaterialChoice, change: 1 | -1) => void;
}

/** Cell with a relic that can be spent as material. */
@RefClass
export class MagicalUpLevelSubViewItem extends BaseItemRenderComponent<MaterialChoice | null> {
  cell: BaseItem | null = null;
  chosen: Node | null = null;
  lb_count: Label | null = null;
  lock: Node | null = null;
  minus: GameButton | null = null;

  override onEnable(): void {
    const plus = this.getComponent(GameButton)!;
    plus.countsEveryTap = this.minus!.countsEveryTap = true;
    this.listen(plus, BtnEventType.OnTouchTap, () => this.choose(1));
    this.listen(this.minus!, BtnEventType.OnTouchTap, () => this.choose(-1));
    this.listen(this.getComponent(LongTouchComponent)!, LongTouchEventType.OnLongTouchStart, this.showDetails);
  }

  override dataChanged(): void {
    const { data, cell, chosen, lb_count: count, lock, minus } = this;
    if (!data || !cell || !chosen || !count || !lock || !minus) return;
    const { magicalInfo, chooseNum, locked } = data;
    const { num = 1 } = magicalInfo;
    cell.data = entityRecordOf(magicalInfo);
    // The minus button appears together with the mark, so a piece can be removed only after one
    // has been chosen.
    chosen.active = minus.node.active = chooseNum > 0;
    count.node.active = !locked;
    // With 2 of 5 pieces chosen the label reads 2/5, with none chosen just 5. A relic without a
    // number counts as one piece.
    count.string = chooseNum > 0 ? `${chooseNum}/${num}` : `${num}`;
    lock.active = locked;
  }

  private choose(change: 1 | -1): void {
    // Locked materials are passed on as well, because the page answers such a tap with a tip.
    this.data?.onChooseNumUpdate(this.data, change);
  }

  private showDetails(): void {
    const { uuid } = this.data?.magicalInfo ?? {};
    if (uuid) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: uuid, notShowOperateBtn: true });
  }
}
