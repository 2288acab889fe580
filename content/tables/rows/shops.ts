import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { RefreshShopLO, ShopLO, ShopWorkLO } from '#config/tables/shop';
import { DAY, HOUR } from '#define/Time';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import {
  ShopBuyLimitType_Shop_Enum as Limit,
  ShopType_Shop_Enum as Shop,
  ShopWorkType_Shop_Enum as Work,
} from '#proxy/ShopProto';
import { LATE_GAME_STAGE } from '../growth';
import { diamonds, guildContribution, item } from '../items';

type GoodsEntry = readonly [
  id: number,
  shop: Shop,
  name: string,
  reward: EntityTriple,
  price: EntityTriple,
  limit?: readonly [Limit, number],
  /** Price in tenths of the original price. Missing if the price isn't reduced. */
  tenths?: number,
];

/** Goods of all shops. Items that make heroes stronger can only be bought a limited number of times. */
export const SHOP_GOODS: readonly GoodsEntry[] = [
  [1001, Shop.ShopTypeToyGash, '普通代币', item('coin'), diamonds(30), [Limit.Daily, 10]],
  [1002, Shop.ShopTypeToyGash, '高级代币', item('goldCoin'), diamonds(80), [Limit.Daily, 5]],
  [1003, Shop.ShopTypeRefresh, '竹火把', item('torch'), diamonds(20)],
  [1004, Shop.ShopTypeRefresh, '烈焰火把', item('bigTorch'), diamonds(60), [Limit.Daily, 3]],
  [1005, Shop.ShopTypeRefresh, '小骨头', item('bone', 20), diamonds(10), [Limit.Daily, 5]],
  [1006, Shop.ShopTypeRefresh, '带骨肉', item('meat', 10), diamonds(40), [Limit.Daily, 5]],
  [1007, Shop.ShopTypeRefresh, '将军牛排', item('steak', 5), diamonds(100), [Limit.Daily, 2]],
  [1008, Shop.ShopTypeRefresh, '招募令', item('call'), diamonds(120), [Limit.Daily, 1]],
  [1009, Shop.ShopTypeRefresh, '两小时沙漏', item('hourglass'), diamonds(100), [Limit.Daily, 2]],
  [1010, Shop.ShopTypeRefresh, '磨刀石', item('stone', 50), diamonds(15), [Limit.Daily, 5]],
  [1011, Shop.ShopTypeRefresh, '精密齿轮', item('gear', 10), diamonds(40), [Limit.Daily, 3]],
  [1012, Shop.ShopTypeRefresh, '幸运福袋', item('luckyBag'), diamonds(30), [Limit.Daily, 10]],
  [1013, Shop.ShopTypeRefresh, '毛线团', item('yarn', 5), diamonds(60), [Limit.Daily, 2]],
  [1014, Shop.ShopTypeRefresh, '符文袋', item('runeBag'), diamonds(40), [Limit.Daily, 2]],
  [1015, Shop.ShopTypeRefresh, '元帅勋章', item('medal', 5), diamonds(80), [Limit.Daily, 1]],
  [1016, Shop.ShopTypeRefresh, '命运残卷', item('scroll', 5), diamonds(60), [Limit.Daily, 1]],
  [1017, Shop.ShopTypeRefresh, '改名卡', item('nameCard'), diamonds(200), [Limit.Month, 1]],
  [1021, Shop.ShopTypeRefresh, '小骨头', item('bone', 50), diamonds(12), [Limit.Daily, 1], 5],
  [1022, Shop.ShopTypeRefresh, '带骨肉', item('meat', 10), diamonds(28), [Limit.Daily, 1], 7],
  [1023, Shop.ShopTypeRefresh, '两小时沙漏', item('hourglass'), diamonds(50), [Limit.Daily, 1], 5],
  [1024, Shop.ShopTypeRefresh, '幸运福袋', item('luckyBag', 3), diamonds(72), [Limit.Daily, 1], 8],
  [2001, Shop.ShopTypeGuild, '招募令', item('call'), guildContribution(500), [Limit.Week, 10]],
  [2002, Shop.ShopTypeGuild, '元帅勋章', item('medal', 5), guildContribution(400), [Limit.Week, 10]],
  [2003, Shop.ShopTypeGuild, '命运残卷', item('scroll', 5), guildContribution(400), [Limit.Week, 10]],
  [2004, Shop.ShopTypeGuild, '精英万能碎片', item('orangeShard', 5), guildContribution(800), [Limit.Week, 5]],
  [2005, Shop.ShopTypeGuild, '改名卡', item('nameCard'), guildContribution(1000), [Limit.Month, 1]],
  [2006, Shop.ShopTypeGuild, '黄金头像框', item('goldFrame'), guildContribution(5000), [Limit.Career, 1]],
  [2007, Shop.ShopTypeGuild, '太阳头像', item('sunFace'), guildContribution(3000), [Limit.Career, 1]],
  [4001, Shop.ShopTypeNationalDay, '将军牛排', item('steak', 5), item('candy'), [Limit.Daily, 1]],
  [4002, Shop.ShopTypeNationalDay, '传说万能碎片', item('redShard', 5), item('candy', 2), [Limit.Daily, 1]],
  [4003, Shop.ShopTypeNationalDay, '毛线团', item('yarn', 5), item('candy'), [Limit.Daily, 1]],
  [4004, Shop.ShopTypeNationalDay, '烈焰之心', item('heartOfFire', 3), item('candy', 2), [Limit.Daily, 1]],
  [4005, Shop.ShopTypeNationalDay, '符文袋', item('runeBag', 3), item('candy', 2), [Limit.Daily, 1]],
  [4006, Shop.ShopTypeNationalDay, '龙焰火把', item('dragonTorch'), item('candy'), [Limit.Daily, 2]],
  [4007, Shop.ShopTypeNationalDay, '招募令', item('call'), item('candy', 3), [Limit.Week, 2]],
  [4008, Shop.ShopTypeNationalDay, '传奇万能碎片', item('legendShard'), item('candy', 5), [Limit.Week, 1]],
  [4009, Shop.ShopTypeNationalDay, '高级代币', item('goldCoin'), item('candy', 2), [Limit.Week, 2]],
  [3001, Shop.ShopTypeDecompose, '将军牛排', item('steak'), item('bone', 100), [Limit.Daily, 5]],
  [3002, Shop.ShopTypeDecompose, '将军牛排', item('steak'), item('meat', 50), [Limit.Daily, 5]],
  [3003, Shop.ShopTypeDecompose, '烈焰之心', item('heartOfFire'), item('medal', 20), [Limit.Daily, 3]],
  [3004, Shop.ShopTypeDecompose, '烈焰之心', item('heartOfFire'), item('scroll', 20), [Limit.Daily, 3]],
];

/**
 * Slots of the black market. Each slot lists the ids of its possible goods with their draw weights. Goods that are also
 * sold in other views have a slot of their own, so they are always available. The last slots open after a certain
 * stage.
 */
const BLACK_MARKET_SLOTS: readonly { stage?: number; goods: Readonly<Record<number, number>> }[] = [
  { goods: { 1003: 1 } },
  { goods: { 1008: 1 } },
  { goods: { 1007: 1 } },
  { goods: { 1005: 3, 1010: 3, 1021: 1 } },
  { goods: { 1006: 3, 1011: 3, 1022: 1 } },
  { goods: { 1004: 1 } },
  // These goods are the first items that new players lack and can buy with diamonds.
  { stage: 12, goods: { 1015: 1, 1016: 1 } },
  { stage: 40, goods: { 1012: 3, 1013: 3, 1014: 3, 1017: 1, 1024: 1 } },
  // This slot opens on a stage that players don't reach on the first day. It sells hourglasses with two hours of idle
  // rewards, which would make the campaign too easy on that day.
  { stage: LATE_GAME_STAGE, goods: { 1009: 3, 1023: 1 } },
];

const blackMarketEntries = BLACK_MARKET_SLOTS.flatMap(({ stage = 0, goods }, i) =>
  Object.entries(goods).map(([id, weight]) => ({ id: Number(id), grid: i + 1, weight, stage })),
);
const unlockStageOf = (id: number) => blackMarketEntries.find((entry) => entry.id === id)?.stage ?? 0;

/** Shops whose goods don't change. Some stay closed, because their currency doesn't exist yet. */
const FIXED_SHOPS = [
  [Shop.ShopTypeGuild, '联盟商店', Module.GuildShop],
  [Shop.ShopTypeNationalDay, '节日使者', Module.ShopNationalDay],
  [Shop.ShopTypeToyGash, '代币商店', Module.ToyMaker],
  [Shop.ShopTypeDecompose, '分解商店', Module.ShopDecompose],
  [Shop.ShopTypeArena, '竞技商店', Module.ShopArean],
  [Shop.ShopTypeRaceGashapon, '时空商店', Module.ShopRaceGashapon],
  [Shop.ShopTypeExpedition, '远征商店', Module.ShopExpedition],
  [Shop.ShopTypeHeroChallenge, '英雄挑战', Module.ShopHeroChallenge],
] as const;

export default [
  tableRows(ShopWorkLO, [
    {
      shopType: Shop.ShopTypeRefresh,
      workType: Work.FreeAndBuyRefresh,
      initFreeRefreshTimes: 3,
      maxFreeRefreshTimes: 5,
      reFreeRefreshTimesCD: 2 * HOUR,
      shopName: '黑市',
      moduleType: Module.ShopMystical,
      autoRefreshTimesCD: DAY,
    },
    ...FIXED_SHOPS.map(([shopType, shopName, moduleType]) => ({
      shopType,
      workType: Work.Common,
      initFreeRefreshTimes: 0,
      maxFreeRefreshTimes: 0,
      reFreeRefreshTimesCD: 0,
      shopName,
      moduleType,
      autoRefreshTimesCD: 0,
    })),
  ]),
  tableRows(
    RefreshShopLO,
    blackMarketEntries.map(({ stage, ...entry }) => ({
      ...entry,
      level: 0,
      hangUpSystem: stage,
      shopType: Shop.ShopTypeRefresh,
      timesLimit: 0,
      activityCodes: [],
      levelRange: [],
      showUnlock: 1,
    })),
  ),
  tableRows(
    ShopLO,
    SHOP_GOODS.map(([id, type, name, reward, price, limit = [Limit.Unlimit, 0], tenths = 0], i) => ({
      id,
      type,
      subType: 0,
      name,
      reward: [reward],
      costs: [price],
      wholeLifeCosts: [],
      unlock: unlockStageOf(id) ? [Unlock.HangUpSection, unlockStageOf(id)] : [],
      displayPriority: i + 1,
      limit,
      discountDisplay: tenths,
      wholeLifeDiscountDisplay: 0,
      batchBuy: 1,
      isUseNow: 0,
      discount: [],
      discountReview: 0,
      wholeLifeDiscountReview: 0,
      isRadio: 0,
      isPopup: 0,
      targetRewards: 0,
      isSpecial: tenths ? 1 : 0,
    })),
  ),
];
