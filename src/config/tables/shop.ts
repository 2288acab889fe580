/*
 * Describes goods, the shops that sell them and the pool from which refreshing shops are filled.
 * Goods and pool entries both point to their shop's row in `ShopWorkLO`.
 */
import { Int, listOf, Text } from '../schema/Column';
import { Codes, Unlock } from '../schema/columnTypes';
import { Costs, Rewards } from '../schema/entities';
import { rowRef } from '../schema/references';
import { table } from '../schema/table';

/**
 * `type` holds a `shopType` from `ShopWorkLO`, not a `workType`. The reference must stay wrapped
 * in a function: the columns are evaluated while this module loads, when `ShopWorkLO` further down
 * is not yet initialized.
 */
export class ShopLO extends table(
  { key: 'id' },
  {
    id: Int,
    type: rowRef(() => ShopWorkLO),
    subType: Int,
    name: Text,
    reward: Rewards,
    costs: Costs,
    wholeLifeCosts: Costs,
    unlock: Unlock,
    displayPriority: Int,
    /** [kind of limit (`ShopBuyLimitType_Shop_Enum`), maximum number of purchases]. */
    limit: listOf(Int),
    discountDisplay: Int,
    wholeLifeDiscountDisplay: Int,
    batchBuy: Int,
    isUseNow: Int,
    discount: listOf(Int),
    discountReview: Int,
    wholeLifeDiscountReview: Int,
    isRadio: Int,
    isPopup: Int,
    targetRewards: Int,
    isSpecial: Int,
  },
) {}

/**
 * `shopType` is the value that `ShopLO.type` and `RefreshShopLO.shopType` refer to, so renumbering
 * a shop means changing both tables.
 */
export class ShopWorkLO extends table(
  { key: 'shopType' },
  {
    shopType: Int,
    workType: Int,
    initFreeRefreshTimes: Int,
    maxFreeRefreshTimes: Int,
    reFreeRefreshTimesCD: Int,
    shopName: Text,
    moduleType: Int,
    autoRefreshTimesCD: Int,
  },
) {}

/** Possible goods for the slots of a refreshing shop. */
export class RefreshShopLO extends table(
  { key: 'id' },
  {
    id: Int,
    grid: Int,
    weight: Int,
    level: Int,
    hangUpSystem: Int,
    shopType: rowRef(() => ShopWorkLO),
    timesLimit: Int,
    activityCodes: Codes,
    levelRange: Codes,
    showUnlock: Int,
  },
) {}

export class RefreshShopMonsterLO extends table({ key: 'id' }, { id: Int }) {}
