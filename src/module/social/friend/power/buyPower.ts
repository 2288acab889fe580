import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { DAILY_PURCHASES, POWER_ITEM } from '#rules/friend/friends';
import { CommonBuyTimesPanel } from '../../../common/dialog/CommonBuyTimesPanel';
import { FriendModule } from '../FriendModule';
import { FriendProxy } from '../FriendProxy';

/** Lets the player buy power for cans and pets. */
export function buyPower(): void {
  const { buyTimes: hasBuyNum = 0 } = FriendModule.Ins.powerInfo ?? {};
  UIMgr.Ins.open(CommonBuyTimesPanel, UILayerType.View, {
    itemCfg: { type: Entity.EEntityTypeItem, code: POWER_ITEM },
    maxBuyNum: DAILY_PURCHASES,
    hasBuyNum,
    moduleId: Module.Friend,
    buyFunc: (count) => FriendProxy.Ins.BuyPowerRequest({ buyTimes: hasBuyNum + count }),
  });
}
