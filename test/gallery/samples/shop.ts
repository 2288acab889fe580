/*
 * Puts the shops into a known state and tells each view which shop to show. The black market
 * samples share `stockBlackMarket`, which sets the currency, the unlock rule and the purchase
 * records. The other shops need only their type and an unlock rule that lets everything through.
 */
import { RefreshShopLO, ShopLO } from '#config/tables/shop';
import { GameMgr } from '#core/game/GameMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { toList } from '#extension/collection/List';
import { ShopModule } from '#module/shop/ShopModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import type { Samples } from '../views';

const HOUR = 3600;

/** Sets up the black market with some locked slots, one item sold out and no free refresh left. */
function stockBlackMarket(): void {
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  // A slot that requires stage 59 is open, and one that requires 60 is locked.
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => stage < 60);
  // The map keeps one item for each slot. If several rows have the same `grid`, the last one wins.
  const goodsIdsBySlot = new Map(RefreshShopLO.store.getValues().map(({ id, grid }) => [grid, id]));
  const records = [...goodsIdsBySlot].map(([grid, id]) => ({ id, grid, num: grid === 5 ? 99 : 0 }));
  // The last refresh lies one hour before the server time, both in seconds.
  const info = { count: 0, buyCount: 2, lRCD: GameMgr.Ins.serverTime - HOUR, buyRecords: toList(records) };
  ShopModule.Ins.updateShopInfo({ type: Shop.ShopTypeRefresh, info });
}

function createBlackMarketData() {
  stockBlackMarket();
  return { shopType: Shop.ShopTypeRefresh };
}

export default {
  ShopRefreshView: createBlackMarketData,
  ShopRefreshPanel: createBlackMarketData,
  ShopUI: () => {
    stockBlackMarket();
    // Must follow `stockBlackMarket`, which sets a check for the same unlock type that stops at
    // stage 60.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    ShopModule.Ins.updateShopInfo({ type: Shop.ShopTypeDecompose });
    return { shopType: Shop.ShopTypeDecompose };
  },
  MidAutumnStoreView: () => {
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    ShopModule.Ins.updateShopInfo({ type: Shop.ShopTypeNationalDay });
    return { shopType: Shop.ShopTypeNationalDay };
  },
  ShopBuyNumView: (urlParams?: URLSearchParams) => {
    stockBlackMarket();
    // Row 1007 has to exist in the table, since reading `costs` below would throw without it.
    const shopConfig = ShopLO.get(1007)!;
    const buyNum = Number(urlParams?.get('num') ?? 1);
    return { shopConfig, id: 1007, grid: 3, costs: shopConfig.costs?.entites, buyNum };
  },
} satisfies Samples;
