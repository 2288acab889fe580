import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import {
  ShopBuyLimitType_Shop_Enum as Limit,
  ShopType_Shop_Enum as Shop,
  ShopWorkType_Shop_Enum as Work,
} from '#proxy/ShopProto';
import { devotion, diamonds, thing } from '../things';

type Goods = readonly [
  id: number,
  shop: Shop,
  name: string,
  reward: EntityTriple,
  price: EntityTriple,
  limit?: readonly [Limit, number],
];

/** What shops sell. Whatever makes heroes stronger has a limit. */
export const GOODS: readonly Goods[] = [
  [1001, Shop.ShopTypeToyGash, '普通代币', thing('coin'), diamonds(30), [Limit.Daily, 10]],
  [1002, Shop.ShopTypeToyGash, '高级代币', thing('goldCoin'), diamonds(80), [Limit.Daily, 5]],
  [1003, Shop.ShopTypeRefresh, '竹火把', thing('torch'), diamonds(20)],
  [1004, Shop.ShopTypeRefresh, '烈焰火把', thing('bigTorch'), diamonds(60), [Limit.Daily, 3]],
  [1005, Shop.ShopTypeRefresh, '小骨头', thing('bone', 20), diamonds(10), [Limit.Daily, 5]],
  [1006, Shop.ShopTypeRefresh, '带骨肉', thing('meat', 10), diamonds(40), [Limit.Daily, 5]],
  [1007, Shop.ShopTypeRefresh, '将军牛排', thing('steak', 5), diamonds(100), [Limit.Daily, 2]],
  [1008, Shop.ShopTypeRefresh, '招募令', thing('call'), diamonds(120), [Limit.Daily, 5]],
  [1009, Shop.ShopTypeRefresh, '两小时沙漏', thing('hourglass'), diamonds(100), [Limit.Daily, 2]],
  [1010, Shop.ShopTypeRefresh, '磨刀石', thing('stone', 50), diamonds(15), [Limit.Daily, 5]],
  [1011, Shop.ShopTypeRefresh, '精密齿轮', thing('gear', 10), diamonds(40), [Limit.Daily, 3]],
  [1012, Shop.ShopTypeRefresh, '幸运福袋', thing('luckyBag'), diamonds(30), [Limit.Daily, 10]],
  [2001, Shop.ShopTypeGuild, '招募令', thing('call'), devotion(500), [Limit.Week, 10]],
  [2002, Shop.ShopTypeGuild, '元帅勋章', thing('medal', 5), devotion(400), [Limit.Week, 10]],
  [2003, Shop.ShopTypeGuild, '命运残卷', thing('scroll', 5), devotion(400), [Limit.Week, 10]],
  [2004, Shop.ShopTypeGuild, '史诗万能碎片', thing('orangeShard', 5), devotion(800), [Limit.Week, 5]],
  [2005, Shop.ShopTypeGuild, '改名卡', thing('nameCard'), devotion(1000), [Limit.Month, 1]],
  [2006, Shop.ShopTypeGuild, '黄金头像框', thing('goldFrame'), devotion(5000), [Limit.Career, 1]],
];

export default [
  rows(ShopWorkLO, [
    {
      shopType: Shop.ShopTypeRefresh,
      workType: Work.FreeAndBuyRefresh,
      initFreeRefreshTimes: 3,
      maxFreeRefreshTimes: 5,
      reFreeRefreshTimesCD: 7200,
      shopName: '黑市',
      moduleType: Module.ShopMystical,
      autoRefreshTimesCD: DAY,
    },
    ...(
      [
        [Shop.ShopTypeGuild, '联盟商店', Module.GuildShop],
        [Shop.ShopTypeToyGash, '代币商店', Module.ToyMaker],
      ] as const
    ).map(([shopType, shopName, moduleType]) => ({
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
  rows(
    ShopLO,
    GOODS.map(([id, type, name, reward, price, limit = [Limit.Unlimit, 0]], i) => ({
      id,
      type,
      subType: 0,
      name,
      reward: [reward],
      costs: [price],
      wholeLifeCosts: [],
      unlock: [],
      displayPriority: i + 1,
      limit,
      discountDisplay: 0,
      wholeLifeDiscountDisplay: 0,
      batchBuy: 1,
      isUseNow: 0,
      discount: [],
      discountReview: 0,
      wholeLifeDiscountReview: 0,
      isRadio: 0,
      isPopup: 0,
      targetRewards: 0,
      isSpecial: 0,
    })),
  ),
];
