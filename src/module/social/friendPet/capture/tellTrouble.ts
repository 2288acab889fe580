/*
 * Explains why a capture can't start, and opens a purchase for missing attempts or power.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { CATCH_TROUBLES, type CatchTrouble } from '#define/FriendPet';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { DAILY_CATCH_PURCHASES } from '#rules/friend/pets';
import { CommonBuyTimesPanel } from '../../../common/dialog/CommonBuyTimesPanel';
import { buyPower } from '../../friend/power/buyPower';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';

/** Says why the player can't catch somebody, and sells him what is missing. */
export function tellTrouble(trouble: CatchTrouble): void {
  // Missing info counts as no purchases.
  const { buyTimes: hasBuyNum = 0 } = FriendPetModule.Ins.timesInfo ?? {};
  // At the daily limit there is nothing left to sell, so NoTry gets the message below instead.
  if (trouble === 'NoTry' && hasBuyNum < DAILY_CATCH_PURCHASES) {
    UIMgr.Ins.open(CommonBuyTimesPanel, UILayerType.View, {
      itemName: '抓捕次数',
      maxBuyNum: DAILY_CATCH_PURCHASES,
      hasBuyNum,
      moduleId: Module.FriendPet,
      // Sends the total for the day, not the increase: 2 bought earlier and 3 now give 5.
      buyFunc: (count) => FriendPetProxy.Ins.BuyCatchTimesRequest({ buyTimes: hasBuyNum + count }),
    });
    return;
  }
  PopMgr.Ins.refuse(CATCH_TROUBLES[trouble]);
  if (trouble === 'NoPower') buyPower();
}
