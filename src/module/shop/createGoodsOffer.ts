import type { ShopLO } from '#config/tables/shop';
import { createLockTip, evaluateCondition } from '#core/unlock/conditions';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { SHOP_NOT_ALLOW_TIPS } from '#define/Shop';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Offer } from '../common/offer/Offer';
import { ShopModule } from './ShopModule';

/**
 * Messages for locked goods, by kind of unlock condition. For other kinds, the message describes the condition itself.
 */
const LOCK_REASONS: Partial<Record<Unlock, string>> = {
  [Unlock.Level]: SHOP_NOT_ALLOW_TIPS[1],
  [Unlock.VipLevel]: SHOP_NOT_ALLOW_TIPS[2],
  [Unlock.GuildLevel]: SHOP_NOT_ALLOW_TIPS[4],
  [Unlock.HangUpSection]: SHOP_NOT_ALLOW_TIPS[5],
  [Unlock.ChampionNum]: SHOP_NOT_ALLOW_TIPS[10],
};

function lockOf({ unlock }: ShopLO): Offer['lock'] {
  if (!unlock?.length) return undefined;
  const { missing, isAnyEnough, allow } = evaluateCondition(unlock, (kind, value) => UnlockMgr.Ins.isMet(kind, value));
  if (allow) return undefined;
  const conditionText = createLockTip(missing, isAnyEnough);
  return { reason: LOCK_REASONS[missing[0].kind] ?? conditionText, unlockHint: conditionText };
}

/** Returns goods of a shop as an offer. `grid` is their slot. */
export function createGoodsOffer(goods: ShopLO, grid?: number, choose?: () => void): Offer {
  const { id, type, reward, costs, limit } = goods;
  const [period = 0, maxCount = 0] = limit ?? [];
  const boughtCount = ShopModule.Ins.getPurchasedNum(id, grid);
  return {
    rewards: reward?.triples ?? [],
    costs: costs?.triples ?? [],
    ...(period && { limit: { period, max: maxCount, bought: boughtCount } }),
    maxPerPurchase: goods.batchBuy ? undefined : 1,
    lock: lockOf(goods),
    getCurrent: () => (ShopModule.Ins.isInStock(goods, grid) ? createGoodsOffer(goods, grid, choose) : undefined),
    chooseCount: choose,
    buy: (num, onEnd) => ShopModule.Ins.buyGoods(type, { id, grid, num, done: boughtCount }, onEnd),
  };
}
