import { TimerManager } from '#core/time/TimerManager';
import { findSingleton } from '#extension/base/singleton';
import { EActivityType_Activity_Enum } from '#proxy/ActivityProto';
import { activities } from '../../activity/activities';
import { isClaimed, parseList } from '../../activity/activityData';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { HangUpModule } from '../HangUpModule';

const { HangUpGain } = EActivityType_Activity_Enum;

/** Kind of purchase: goods that an activity sells. */
const ACTIVITY_PURCHASE = 2;

interface Goods {
  price_show?: string | number;
}

interface GoodsCatalog {
  getGoodInfo(id: number): Goods | undefined;
}

interface PaymentManager {
  purchase(goods: Goods, kind: number, key: string, extension: string, extensionData: object): void;
}

/** An offer as the server sends it. The third element isn't used here. */
type OfferRow = readonly [id: number, goodsId: number, unknown: unknown, seconds: number];

export interface TimeLimitOffer {
  endDt: number;
  /** The next extension; undefined if the player has bought all. */
  next?: { id: number; seconds: number; goods?: Goods };
}

/** Returns the offer that raises the pot's time limit permanently; undefined if no activity sells it. */
export function findTimeLimitOffer(): TimeLimitOffer | undefined {
  const { endDt = 0, content } = activities().getInfo(HangUpGain) ?? {};
  if (endDt <= TimerManager.Ins.getServerTime() || !isPaymentAllowed()) return undefined;
  const data = activities().getData(HangUpGain) ?? {};
  const next = (parseList(content) as readonly OfferRow[]).find(([id]) => !isClaimed(data, id));
  if (!next) return { endDt };
  const [id, goodsId, , seconds] = next;
  return { endDt, next: { id, seconds, goods: findSingleton<GoodsCatalog>('RechargeModule')?.getGoodInfo(goodsId) } };
}

/** Starts the payment through the host. Afterwards, the server pushes the changed activity and pot. */
export function buyTimeLimit({ next }: TimeLimitOffer): void {
  if (!next?.goods) return;
  const extension = { activityType: HangUpGain };
  const payments = findSingleton<PaymentManager>('RechargeMgr');
  payments?.purchase(next.goods, ACTIVITY_PURCHASE, String(next.id), JSON.stringify(extension), extension);
}

/** Formats seconds as hours, such as 8小时 or 1.5小时. Rounds down to tenths, so the text never promises too much. */
export const formatHours = (seconds: number): string => `${Math.floor(seconds / 360) / 10}小时`;

/** Maximum number of seconds for which the pot collects. */
export const getMaxPotSeconds = (): number => HangUpModule.Ins.hangupInfo?.hangUpLimit ?? 0;
