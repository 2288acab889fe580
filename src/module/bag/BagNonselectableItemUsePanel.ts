import { BaseItem } from '#component/item/BaseItem';
import { CarrierPup } from '#component/widget/CarrierPup';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { recipeOf } from '#config/itemRules';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { EPropType_Prop_Enum as Prop, EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { entryRecordOf } from './BagItem';
import { BagModule, BagModuleEventType } from './BagModule';
import { BagProxy } from './BagProxy';
import type { ItemVo } from './ItemVo';

interface ItemUseData {
  itemInfo: ItemVo;
  /** Maximum number of uses. Only set if the space for the results is limited. */
  maxNum?: number;
}

/** Lets the player choose how many of an item to use, or how often to combine fragments. */
@RefClass
export class BagNonselectableItemUsePanel extends BasePanel<ItemUseData> {
  override readonly skinName = 'bag/prefabs/view/bagNonselectableItemUsePanel';
  private itemUse!: ItemUseData;

  private get amountChooser(): MultOptGroup {
    return this.component('optGroup', MultOptGroup);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('useBtn', this.useOrCombine);
    this.listen(this.amountChooser, MultOptGroupTypes.NumberChanged, this.showTip);
    this.listen(BagModule.Ins, BagModuleEventType.UseBagItem, this.close);
    this.listen(BagModule.Ins, BagModuleEventType.CompoundBagItem, this.close);
  }

  override updateView(itemUse: ItemUseData): void {
    this.itemUse = itemUse;
    const { itemInfo, maxNum = Number.POSITIVE_INFINITY } = itemUse;
    const { config, usableTimes } = itemInfo;
    const loader = EntityDataLoader.Ins.getDataLoader(entryRecordOf(itemInfo));
    this.component('costItem', BaseItem).loader = loader ?? null;
    this.component('porter', CarrierPup).goods = loader;
    this.label('itemDesc').string = loader?.desc ?? '';
    const maxCount = Math.max(1, Math.min(usableTimes, config?.maxUseOnce ?? 1, maxNum));
    const isCompound = config?.useType === Use.Compound;
    // The maximum is preselected for fragments and random boxes, because players usually use all of them.
    const isMaxPreselected = isCompound || config?.type === Prop.EPropTypeRandomBox;
    Object.assign(this.amountChooser, { min: 1, max: maxCount, num: isMaxPreselected ? maxCount : 1 });
    const button = this.component('useBtn', CommonButtonComponent);
    button.string = isCompound ? '合成' : '使用';
    this.showTip();
  }

  private showTip(): void {
    const { itemInfo } = this.itemUse;
    const { num } = this.amountChooser;
    const recipe = itemInfo.config?.useType === Use.Compound ? recipeOf(itemInfo.config) : undefined;
    const name = EntityDataLoader.Ins.getDataLoader(entryRecordOf(itemInfo))?.name ?? '';
    const result = recipe && EntityDataLoader.Ins.getDataLoaderByTypeCode(recipe.result[0], recipe.result[1]);
    this.component('tipsLb', RichText).string = recipe
      ? `消耗${highlightedNumber(recipe.need * num)}个${name}，合成${highlightedNumber(recipe.result[2] * num)}个${result?.name ?? ''}`
      : `使用${highlightedNumber(num)}个${name}`;
  }

  /**
   * Uses or combines the items. The panel closes when the server has answered. If the answer doesn't arrive, the player
   * can try again.
   */
  private useOrCombine(): void {
    const { itemInfo, maxNum } = this.itemUse;
    const { code, config } = itemInfo;
    const message = { code, num: this.amountChooser.num };
    if (maxNum !== undefined && maxNum <= 0) PopMgr.Ins.showReason('已达到神器背包上限');
    else if (config?.useType === Use.Direct && config.type !== Prop.EPropTypeSelectBox) {
      BagProxy.Ins.UsePropRequest(message, [], GameMgr.Ins.reconnectOnTimeout(this.lockButton('useBtn')));
    } else if (config?.useType === Use.Compound) {
      BagProxy.Ins.CompoundRequest(message, [], GameMgr.Ins.reconnectOnTimeout(this.lockButton('useBtn')));
    }
  }
}

const highlightedNumber = (num: number): string => `<color=#277671>${num}</color>`;
