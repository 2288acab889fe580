import { VipUpgradeLO } from '#config/tables/vip';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { type Offer, priceOf, remainingPurchases } from '../common/offer/Offer';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { PlayerModule } from '../player/PlayerModule';
import { RechargeMgr } from './RechargeMgr';

type VipLevelRow = Pick<VipUpgradeLO, 'level' | 'exp' | 'gifts' | 'costs'>;

/** Returns the VIP levels that have a page: all except level 0, which every player has. */
export const getVipLevels = (): VipLevelRow[] => [...VipUpgradeLO.store.getValues()].filter(({ level }) => level > 0);

export const isVipLevelReached = (level: number): boolean => level <= PlayerModule.Ins.playerVip.vipLevel;

/** Returns the gift of a VIP level as an offer that can be claimed once. */
export function createVipGiftOffer({ level, exp, gifts, costs }: VipLevelRow): Offer {
  const claimedCount = PlayerModule.Ins.playerVip.vipGiftGot[level] ? 1 : 0;
  const reason = `累积获得${exp}特权经验即可解锁`;
  return {
    rewards: gifts?.triples ?? [],
    costs: costs?.triples ?? [],
    limit: { period: Period.Career, max: 1, bought: claimedCount },
    lock: isVipLevelReached(level) ? undefined : { reason, unlockHint: reason },
    buy: (_num, onEnd) => RechargeMgr.Ins.getVipLevelGift(level, onEnd),
  };
}

/** Whether the gift can be claimed now and the player can pay its price. */
export function isGiftClaimable(row: VipLevelRow): boolean {
  const offer = createVipGiftOffer(row);
  return !offer.lock && remainingPurchases(offer) > 0 && EntityDataLoader.Ins.checkEnough(priceOf(offer));
}
