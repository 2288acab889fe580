import { rows } from '#config/AssetWriter';
import { PublicBuyCostLO, VipLO, VipUpgradeLO } from '#config/tables/vip';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { gearAttributes } from '../growth';
import { diamonds, thing } from '../things';

/** The row that says which privileges the VIP pages list. */
const SHOWN = 999999;

/** Privilege experience that leads to each level. */
const EXPERIENCE = [0, 10, 60, 200, 500, 1000, 2000, 4000, 7000, 10000, 15000, 25000, 40000, 60000, 90000, 150000];

/** What the next purchases of a module cost in diamonds. */
const PRICES: readonly (readonly [module: Module, prices: readonly number[]])[] = [
  [Module.ShopMystical, [20, 20, 40, 40, 60, 80, 100]],
  [Module.Canyon, [50]],
  [Module.DailyFortress, [50, 80, 120]],
  [Module.GuildTranscript, [50, 80]],
  [Module.ServerBoss, [50, 50, 100, 100, 150]],
  [Module.SeasonArena, [30, 30, 60, 60, 100]],
  [Module.TouchGoldHand, [10, 20, 30, 40, 50, 60, 80, 100]],
  [Module.Champion, [50, 100, 150]],
  [Module.Friend, [20, 20, 40, 40, 60]],
  [Module.FriendPet, [20, 40, 60]],
];

export default [
  rows(VipLO, [
    ...EXPERIENCE.map((_, level) => ({
      vipLevel: level,
      refreshShopTimes: 3 + level,
      touchGoldBuyTimes: 15 + level,
      goldEarnRatio: 5 * level,
      attr1: level ? gearAttributes(10 * level) : [],
      attr2: [],
      friendMaxNum: 30 + 5 * level,
      canyonBuyTimes: 1 + Math.floor(level / 3),
    })),
    {
      vipLevel: SHOWN,
      refreshShopTimes: 1,
      touchGoldBuyTimes: 1,
      goldEarnRatio: 1,
      attr1: 1,
      attr2: 0,
      friendMaxNum: 1,
      canyonBuyTimes: 1,
    },
  ]),
  rows(
    VipUpgradeLO,
    EXPERIENCE.map((exp, level) => ({
      level,
      exp,
      gifts: [thing('call', 1 + level), thing('hourglass', 2 + Math.floor(level / 2))],
      costs: [diamonds(60 * level)],
      discount: level ? 30 : 0,
      wholeLifeCardEmailRewards: [diamonds(50 + 10 * level)],
    })),
  ),
  rows(
    PublicBuyCostLO,
    PRICES.flatMap(([type, prices]) => prices.map((price, i) => ({ type, num: i + 1, costs: [diamonds(price)] }))),
  ),
];
