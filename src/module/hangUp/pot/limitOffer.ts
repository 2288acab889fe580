import { TimerManager } from '#core/time/TimerManager';
import { findSingleton } from '#extension/base/singleton';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { activities } from '../../activity/activities';
import { isTaken, listIn } from '../../activity/records';
import { takesMoney } from '../../common/offer/takesMoney';
import { HangUpModule } from '../HangUpModule';

const { HangUpGain } = EActivityType_Activity_Enum;

/** Goods that an activity sells. */
const FROM_ACTIVITY = 2;

interface Goods {
  price_show?: string | number;
}

interface Recharge {
  getGoodInfo(id: number): Goods | undefined;
}

interface Payments {
  purchase(goods: Goods, kind: number, key: string, extension: string, extensionData: object): void;
}

/** As the server writes it; the third element is of no concern here. */
type OfferRow = readonly [id: number, goodsId: number, unknown: unknown, seconds: number];

export interface LimitOffer {
  endDt: number;
  /** The next step; nothing when the player has bought them all. */
  next?: { id: number; seconds: number; goods?: Goods };
}

/** How the player can raise the limit of the pot for good. Nothing while no activity sells that. */
export function limitOffer(): LimitOffer | undefined {
  const { endDt = 0, content } = activities().getInfo(HangUpGain) ?? {};
  if (endDt <= TimerManager.Ins.getServerTime() || !takesMoney()) return undefined;
  const data = activities().getData(HangUpGain) ?? {};
  const next = (listIn(content) as readonly OfferRow[]).find(([id]) => !isTaken(data, id));
  if (!next) return { endDt };
  const [id, goodsId, , seconds] = next;
  return { endDt, next: { id, seconds, goods: findSingleton<Recharge>('RechargeModule')?.getGoodInfo(goodsId) } };
}

/** The host's payment takes over. What has been bought comes as news of the activity and of the pot. */
export function buyLimit({ next }: LimitOffer): void {
  if (!next?.goods) return;
  const extension = { activityType: HangUpGain };
  const payments = findSingleton<Payments>('RechargeMgr');
  payments?.purchase(next.goods, FROM_ACTIVITY, String(next.id), JSON.stringify(extension), extension);
}

/** 8小时, 1.5小时. It never promises more than there is. */
export const hoursText = (seconds: number): string => `${Math.floor(seconds / 360) / 10}小时`;

/** Seconds for which the pot collects. */
export const potLimit = (): number => HangUpModule.Ins.hangupInfo?.hangUpLimit ?? 0;
