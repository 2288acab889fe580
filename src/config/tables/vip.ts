import { Int, jsonText } from '../schema/Column';
import { Costs, Rewards } from '../schema/entities';
import { listTable, table } from '../schema/table';
import type { AttrList } from './attribute';

/**
 * Column for a VIP privilege, with the attributes that each VIP level gives. In the row of level 999999, the value is 1
 * if the VIP pages list the column, otherwise 0.
 */
const Privilege = jsonText<AttrList | 0 | 1>();

/**
 * Privileges by VIP level. The row of level 999999 isn't a real level: it contains 1 in each column that the VIP pages
 * list.
 */
export class VipLO extends table(
  { key: 'vipLevel' },
  {
    vipLevel: Int,
    refreshShopTimes: Int,
    touchGoldBuyTimes: Int,
    goldEarnRatio: Int,
    attr1: Privilege,
    attr2: Privilege,
    friendMaxNum: Int,
    canyonBuyTimes: Int,
  },
) {}

export class VipUpgradeLO extends table(
  { key: 'level' },
  {
    level: Int,
    exp: Int,
    gifts: Rewards,
    costs: Costs,
    /** Price in percent of the full price; 0 if no full price is shown. */
    discount: Int,
    wholeLifeCardEmailRewards: Rewards,
  },
) {
  /** Price before the discount; 0 if none is shown. */
  get fullPrice(): number {
    const price = this.costs?.triples[0]?.[2] ?? 0;
    return this.discount > 0 ? (price * 100) / this.discount : 0;
  }
}

export class RechargeLevelLO extends table({ key: 'level' }, { level: Int }) {}

/** Prices of purchases that can be repeated. `num` is 1 for the first purchase. */
export class PublicBuyCostLO extends listTable({ type: Int, num: Int, costs: Costs }) {}
