import type { ShopLO } from '#config/tables/shop';
import { openInfo } from '#core/unlock/UnlockInfo';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { SHOP_NOT_ALLOW_TIPS } from '#define/Shop';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Offer } from '../common/offer/Offer';
import { ShopModule } from './ShopModule';

/** The reasons of locks as the tips number them. */
const REASONS: Partial<Record<Unlock, number>> = { [Unlock.Level]: 1, [Unlock.VipLevel]: 2, [Unlock.HangUpSection]: 5 };

function lockOf({ unlock }: ShopLO): Offer['lock'] {
  const info = openInfo();
  UnlockMgr.Ins.checkPassForInfo(unlock, info);
  if (info.allow) return undefined;
  return { reason: SHOP_NOT_ALLOW_TIPS[REASONS[info.ext.lockType] ?? 0], until: info.ext.tips };
}

/** What a shop sells, as it lies in a slot. */
export function goodsOffer(goods: ShopLO, grid = 0, choose?: () => void): Offer {
  const { id, type, reward, costs, limit } = goods;
  const [period = 0, most = 0] = limit ?? [];
  const done = ShopModule.Ins.getPurchasedNum(id, grid);
  return {
    rewards: reward?.triples ?? [],
    costs: costs?.triples ?? [],
    ...(period && { limit: { period, most, done } }),
    lock: lockOf(goods),
    choose,
    buy: (num, onEnd) => ShopModule.Ins.buyGoods(type, { id, grid, num, done }, onEnd),
  };
}
