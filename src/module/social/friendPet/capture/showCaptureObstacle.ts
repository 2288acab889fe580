/*
 * Tells the player why a capture failed, and leads to a purchase when attempts or power can be
 * bought.
 */
import { PopMgr } from '#core/tip/PopMgr';
import { CAPTURE_OBSTACLES, type CaptureObstacle } from '#define/FriendPet';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MAX_DAILY_CATCH_PURCHASES } from '#rules/friend/petCount';
import { type DailyPurchaseOptions, openDailyPurchase } from '../../../common/offer/createDailyOffer';
import { buyPower } from '../../friend/power/buyPower';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';

/**
 * hasBuyNum stays undefined until timesInfo has arrived, but is 0 if it arrived without a count.
 * The offer passes this function on as now, so that fresh numbers can be read later.
 */
const createAttemptsOffer = (): DailyPurchaseOptions => ({
  itemName: '抓捕次数',
  maxBuyNum: MAX_DAILY_CATCH_PURCHASES,
  hasBuyNum: FriendPetModule.Ins.timesInfo && (FriendPetModule.Ins.timesInfo.buyTimes ?? 0),
  moduleId: Module.FriendPet,
  // The request carries the new total: 2 done and 3 more give 5.
  buyFunc: ({ num, done }, onEnd) => FriendPetProxy.Ins.BuyCatchTimesRequest({ buyTimes: done + num, done }, [], onEnd),
  fetch: () => FriendPetProxy.Ins.GetFriendPetInfoRequest(),
  now: createAttemptsOffer,
});

/** Shows why a capture isn't possible. Offers to buy attempts or power if those are missing. */
export function showCaptureObstacle(obstacle: CaptureObstacle): void {
  const offer = createAttemptsOffer();
  // Once the daily limit is reached, NoTry falls through to the plain message.
  if (obstacle === 'NoTry' && (offer.hasBuyNum ?? 0) < MAX_DAILY_CATCH_PURCHASES) {
    openDailyPurchase(offer);
    return;
  }
  PopMgr.Ins.showReason(CAPTURE_OBSTACLES[obstacle]);
  if (obstacle === 'NoPower') buyPower();
}
