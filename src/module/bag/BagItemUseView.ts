import { ListEvent } from '#component/list/ListEvent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CarrierPup } from '#component/widget/CarrierPup';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { boxContentsOf } from '#config/itemRules';
import { EntityLO } from '#config/schema/entities';
import { GameMgr } from '#core/game/GameMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import type { BoxChoice } from './BagItemUseComp';
import './BagItemUseComp';
import { BagModule, BagModuleEventType } from './BagModule';
import { BagProxy } from './BagProxy';
import type { ItemVo } from './ItemVo';

/** Lets the player open choice boxes, and choose one of the rewards that they offer. */
@RefClass
export class BagItemUseView extends BasePanel<{ itemInfo: ItemVo }> {
  override readonly skinName = 'bag/prefabs/view/bagItemUseView';
  private itemInfo!: ItemVo;
  private choices: BoxChoice[] = [];

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_use', this.openBoxes);
    this.listen(this.node('list_choices'), ListEvent.ListItemTouched, this.showChosenContent);
    this.listen(BagModule.Ins, BagModuleEventType.UseBagItem, this.close);
  }

  override updateView({ itemInfo }: { itemInfo: ItemVo }): void {
    this.itemInfo = itemInfo;
    const { config, usableTimes } = itemInfo;
    this.choices = (config ? boxContentsOf(config) : []).map((triple, i) => ({
      entity: new EntityLO(...triple),
      isSelect: i === 0,
    }));
    this.label('lb_tip').string = `每个${config?.name ?? ''}可从中任选一种`;
    this.component('list_choices', ScrollerListComponent).dataProvider = this.choices;
    const maxCount = Math.max(1, Math.min(usableTimes, config?.maxUseOnce ?? 1));
    Object.assign(this.component('optGroup', MultOptGroup), { min: 1, max: maxCount, num: 1 });
    this.showChosenContent();
  }

  private showChosenContent(): void {
    const choice = this.choices.find(({ isSelect }) => isSelect);
    this.component('porter', CarrierPup).goods = choice && EntityDataLoader.Ins.getDataLoader(choice.entity);
  }

  /**
   * Opens the boxes. The view closes when the server has answered. If the answer doesn't arrive, the player can try
   * again.
   */
  private openBoxes(): void {
    const index = this.choices.findIndex(({ isSelect }) => isSelect);
    if (index < 0) return;
    const { num } = this.component('optGroup', MultOptGroup);
    const { code } = this.itemInfo;
    BagProxy.Ins.UsePropRequest({ code, num, index }, [], GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_use')));
  }
}
