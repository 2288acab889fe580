import { ShopWorkLO } from '#config/tables/shop';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { MOON_STORE_ACTIVITY } from '#rules/activities/swaps';
import { activities } from '../activity/activities';
import { PlayerHooks } from '../player/PlayerHooks';

export interface ShopTab {
  readonly shopType: Shop;
  readonly moduleId: Module;
  readonly name: string;
  readonly icon: string;
}

/** Icons of the shops that have a tab. */
const TAB_ICONS: Partial<Record<Shop, string>> = {
  [Shop.ShopTypeArena]: 'jjsd',
  [Shop.ShopTypeDecompose]: 'fjsd',
  [Shop.ShopTypeRaceGashapon]: 'sksd',
  [Shop.ShopTypeExpedition]: 'yzsd',
  [Shop.ShopTypeGuild]: 'ghsd',
  [Shop.ShopTypeHeroChallenge]: 'ghsd',
};

/** Shops that are open only during an activity. */
const ACTIVITY_SHOPS: Partial<Record<Shop, Activity>> = { [Shop.ShopTypeNationalDay]: MOON_STORE_ACTIVITY };

export const isActivityShop = (shop: Shop): boolean => shop in ACTIVITY_SHOPS;

export const activityShopTabs = (): ShopTab[] =>
  ShopWorkLO.store.getValues().flatMap(({ shopType, moduleType, shopName }) => {
    const activity = ACTIVITY_SHOPS[shopType as Shop];
    const isOpen = activity !== undefined && activities().isOpen(activity);
    return isOpen ? { shopType, moduleId: moduleType, name: shopName, icon: 'ui/shop/icon/icon_sd_jrsz' } : [];
  });

export const allTabs = (): ShopTab[] =>
  ShopWorkLO.store.getValues().flatMap(({ shopType, moduleType, shopName }) => {
    const icon = TAB_ICONS[shopType as Shop];
    return icon ? { shopType, moduleId: moduleType, name: shopName, icon: `ui/shop/icon/icon_sd_${icon}` } : [];
  });

/** Returns the tabs of the unlocked shops, in the order in which they unlock. The guild shop is for members only. */
export const openTabs = (): ShopTab[] =>
  allTabs()
    .filter(({ shopType }) => shopType !== Shop.ShopTypeGuild || PlayerHooks.Ins.guildName() !== '')
    .map((tab) => ({ tab, ...UnlockMgr.Ins.checkPass(tab.moduleId) }))
    .filter(({ allow }) => allow)
    .sort((a, b) => a.ext.requestLevel - b.ext.requestLevel || a.tab.moduleId - b.tab.moduleId)
    .map(({ tab }) => tab);
