/*
 * Supplies items with their category, sources, expiry time and views, and starts the purchase of
 * missing ones. Most values come from the item's row, but the expiry time may come from the store
 * registered in `entityStores`. Boxes are told apart by their type and have a view of their own. A
 * purchase goes from the item's row to the shop's row, then through `EntityHooks` to the buy
 * records, and ends with a jump to the purchase view.
 */
import { ItemLO, ItemTypeLO } from '#config/tables/item';
import { WayLO } from '#config/tables/module';
import { ShopLO } from '#config/tables/shop';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BaseEntityDataLoader, type EntitySource, RegisterEntityLoader } from '../BaseEntityDataLoader';
import { type BuyRecord, EntityHooks } from '../EntityHooks';
import { entityStores } from '../entityStores';

/**
 * Typed as plain numbers, so that `includes` accepts the type from the table row.
 */
const BOX_TYPES: readonly number[] = [Prop.EPropTypeFixedBox, Prop.EPropTypeRandomBox, Prop.EPropTypeSelectBox];

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeItem)
export class ItemDataLoader extends BaseEntityDataLoader<ItemLO> {
  protected override findRow() {
    return ItemLO.get(this.code);
  }

  override get categoryName(): string {
    return ItemTypeLO.get(this.config.type)?.desc ?? super.categoryName;
  }

  /** Places that the table row names: a list, or a single place. */
  override get sources(): readonly EntitySource[] {
    const target = Json.parseLoosely(this.config.jumpCode);
    // Codes without a row in `WayLO` are dropped: `[1,2]` gives at most two places.
    if (Array.isArray(target)) return target.map((code) => WayLO.get(code)).filter((way) => way !== undefined);
    // A single place counts only if `JumpMgr` knows it, so text that names no view gives an empty
    // list instead of a dead entry.
    const isJumpTarget = (typeof target === 'string' || typeof target === 'number') && JumpMgr.Ins.hasTarget(target);
    return isJumpTarget ? [{ name: '前往获取', desc: '', moduleId: target }] : [];
  }

  /**
   * Expiry time of the chosen stack, in epoch seconds. If no stack was chosen, expiry time of the player's stack that
   * expires first.
   */
  override get expiredDt(): number {
    // `??` keeps a chosen stack's time even if it is 0; only a missing time leads to the store.
    return this.originData?.expiredDt ?? entityStores.get(this.type)?.expiryOf?.(this.code) ?? 0;
  }

  override canUsedTips(): string {
    const { useLevel } = this.config;
    return UnlockMgr.Ins.isMet(Unlock.Level, useLevel) ? '' : `人物等级达到${useLevel}级后可使用`;
  }

  protected override get briefViewName(): string {
    return this.isBox ? 'ItemSimpleDetailView_Box' : super.briefViewName;
  }

  /**
   * A box opens the same view for a brief and for a full tap.
   */
  protected override get detailViewName(): string {
    return this.isBox ? this.briefViewName : 'ItemDetailView';
  }

  private get isBox(): boolean {
    return BOX_TYPES.includes(this.config.type);
  }

  /** Opens the purchase of the missing amount, if a shop sells the item now. */
  override showBuyView(): void {
    const { goodsId } = this.config;
    // Items without `goodsId` skip the lookup, and end here without asking for records.
    const shopConfig = goodsId ? ShopLO.get(goodsId) : undefined;
    if (!shopConfig) return;
    const { type, costs } = shopConfig;
    const openPurchase = (records: readonly BuyRecord[]) => {
      const goods = records.find(({ id }) => id === goodsId);
      if (!goods) return;
      // With 10 needed and 3 owned, 7 are offered. With 2 needed and 3 owned, the difference is
      // -1, so the minimum of 1 applies.
      const buyNum = Math.max(1, this.num - this.hasNum);
      const data = { shopConfig, type, buyNum, costs: costs?.entites, id: goodsId, grid: goods.grid };
      JumpMgr.Ins.jumpTo('ShopBuyNumView', data);
    };
    // The records arrive through a callback, so the jump belongs in `openPurchase` and not after
    // this call.
    EntityHooks.Ins.getBuyRecords(type, UIMgr.Ins.ifViewsUnchanged(openPurchase));
  }
}
