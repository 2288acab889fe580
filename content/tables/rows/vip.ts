import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';
import { PublicBuyCostLO, VipLO, VipUpgradeLO } from '#config/tables/vip';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { diamonds, item } from '../items';
import { originalPrice } from '../originalPrice';

/** Key of the row that marks which privileges the VIP pages list. */
const VISIBILITY_ROW_LEVEL = 999999;

/** Converts percent to hundredths of a percent, the unit of ratios in tables. */
const PERCENT = 100;

/** Privileges of each VIP level, starting with level 0. */
const VIP_LEVELS = [
  { exp: 0, food: 0, power: 0, refreshes: 3, exchanges: 15, friends: 30, canyon: 1 },
  { exp: 10, food: 5, power: 15, refreshes: 4, exchanges: 16, friends: 35, canyon: 1 },
  { exp: 50, food: 10, power: 30, refreshes: 5, exchanges: 18, friends: 40, canyon: 2 },
  { exp: 120, food: 20, power: 45, refreshes: 7, exchanges: 20, friends: 50, canyon: 2 },
  { exp: 240, food: 35, power: 75, refreshes: 10, exchanges: 23, friends: 65, canyon: 3 },
  { exp: 400, food: 55, power: 105, refreshes: 14, exchanges: 26, friends: 85, canyon: 4 },
  { exp: 600, food: 75, power: 150, refreshes: 18, exchanges: 30, friends: 105, canyon: 6 },
] as const;

/** Gift that each VIP level sells once. The first gift is free. */
const VIP_GIFTS: readonly (readonly EntityTriple[])[] = [
  [],
  [item('call', 2), item('hourglass', 2), item('steak', 5), item('yarn', 5)],
  [item('call', 2), item('hourglass', 2), item('steak', 10), item('yarn', 5)],
  [item('call', 4), item('hourglass', 3), item('steak', 15), item('yarn', 10)],
  [item('call', 6), item('hourglass', 4), item('steak', 20), item('yarn', 15)],
  [item('call', 8), item('hourglass', 5), item('steak', 30), item('yarn', 20)],
  [item('call', 10), item('hourglass', 6), item('steak', 40), item('yarn', 25)],
];
const GIFT_PRICE_PERCENT = 30;

/** Prices in diamonds for extra purchases in a module, starting with the first extra purchase. */
const EXTRA_PURCHASE_PRICES: readonly (readonly [module: Module, prices: readonly number[]])[] = [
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

/** Attributes that a VIP level gives the team. The VIP pages show them in this order: points before percentages. */
const teamAttributes = (power: number): AttrList =>
  power
    ? [
        [Attr.Atk, power * PERCENT],
        [Attr.LifeShare, (power / 30) * PERCENT],
      ]
    : [];

export default [
  tableRows(VipLO, [
    ...VIP_LEVELS.map(({ food, power, refreshes, exchanges, friends, canyon }, vipLevel) => ({
      vipLevel,
      refreshShopTimes: refreshes,
      touchGoldBuyTimes: exchanges,
      goldEarnRatio: food * PERCENT,
      attr1: teamAttributes(power),
      attr2: [],
      friendMaxNum: friends,
      canyonBuyTimes: canyon,
    })),
    {
      vipLevel: VISIBILITY_ROW_LEVEL,
      refreshShopTimes: 1,
      touchGoldBuyTimes: 1,
      goldEarnRatio: 1,
      attr1: 1,
      attr2: 0,
      friendMaxNum: 1,
      canyonBuyTimes: 1,
    },
  ]),
  tableRows(
    VipUpgradeLO,
    VIP_LEVELS.map(({ exp }, level) => ({
      level,
      exp,
      gifts: VIP_GIFTS[level],
      costs: [diamonds(level > 1 ? (originalPrice(VIP_GIFTS[level]) * GIFT_PRICE_PERCENT) / 100 : 0)],
      discount: GIFT_PRICE_PERCENT,
      wholeLifeCardEmailRewards: [diamonds(50 + 25 * level)],
    })),
  ),
  tableRows(
    PublicBuyCostLO,
    EXTRA_PURCHASE_PRICES.flatMap(([type, prices]) =>
      prices.map((price, i) => ({ type, num: i + 1, costs: [diamonds(price)] })),
    ),
  ),
];
