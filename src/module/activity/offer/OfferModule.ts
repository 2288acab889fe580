import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { ExclusiveGroup } from '#core/manager/ExclusiveViews';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PACK_ACTIVITIES, type PackCode } from '#rules/activities/packs';
import { MutuallyExclusiveViewOrder } from '../../common/CommonModule';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { ActivityConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { packsOf } from './offers';

const OFFER_CODES = [...PACK_ACTIVITIES, Code.Newfirstrecharge] as const;
export type OfferCode = (typeof OFFER_CODES)[number];

/** An offer that hasn't been opened automatically yet. */
interface UnopenedOffer {
  /** Identifies the offer in the device's list of opened offers. */
  readonly id: number;
  readonly giftCode?: number;
}

/**
 * Returns the key under which the device stores which offers have already opened automatically. The two offers of the
 * first recharge share a key.
 */
const openedOffersKey = (code: OfferCode): string =>
  code === Code.CareerGift || code === Code.Newfirstrecharge ? 'ActivityUnlockShowed' : `act${code}Showed`;

/** Opens each new offer automatically, once, through the queue of home notifications. */
@MVCRegister
@RefClass
export class OfferModule extends BaseModule {
  static get Ins(): OfferModule {
    return singleton(OfferModule);
  }

  override onEnterGame(): void {
    const views = OFFER_CODES.flatMap((code) => ActivityConfig.Ins.getConfig(code)?.view ?? []);
    this.addCleanup(UIMgr.Ins.addMutuallyExclusive(ExclusiveGroup.Group1, views, MutuallyExclusiveViewOrder.Offer));
  }

  enqueueNewOffers(code: OfferCode): void {
    if (this.findUnopened(code).length > 0)
      HomeNotifications.Ins.enqueue(HomeNotificationPriority.Offer, () => this.open(code));
  }

  private open(code: OfferCode): boolean {
    const newOffers = this.findUnopened(code);
    if (!ActivityModule.Ins.isOpen(code) || !newOffers.length) return false;
    UserCacheMgr.Ins.saveData(openedOffersKey(code), [...this.getOpenedIds(code), ...newOffers.map(({ id }) => id)]);
    ActivityModule.Ins.openViewByCode(code, { giftCode: newOffers[newOffers.length - 1].giftCode });
    return true;
  }

  private getOpenedIds(code: OfferCode): readonly number[] {
    return UserCacheMgr.Ins.getData<number[]>(openedOffersKey(code)) ?? [];
  }

  private findUnopened(code: OfferCode): UnopenedOffer[] {
    const openedIds = this.getOpenedIds(code);
    return autoOpenOffersOf(code).filter(({ id }) => !openedIds.includes(id));
  }
}

/** Returns the offers that can open automatically: the player hasn't bought them, and the server allows it. */
function autoOpenOffersOf(code: OfferCode): UnopenedOffer[] {
  if (code === Code.Newfirstrecharge) {
    const data = ActivityModule.Ins.getData(code);
    return !data || data.lDt || data.extra?.isQuiet ? [] : [{ id: code }];
  }
  const { extra } = ActivityModule.Ins.getData(code) ?? {};
  return packsOf(code)
    .filter((pack) => !extra?.quiet.includes(pack.code))
    .map(({ code: giftCode, endDt }) => ({ id: openedIdOf(code, giftCode, endDt), giftCode }));
}

/**
 * Returns the id by which the device remembers that a gift has opened automatically. Stage gifts and one-time offers
 * open only once, so the id is their code. For other gifts, the id is the end time, so they open again when they are
 * offered again.
 */
function openedIdOf(code: PackCode, giftCode: number, endDt: number): number {
  if (code === Code.CareerGift) return code;
  return code === Code.PassGift ? giftCode : endDt;
}
