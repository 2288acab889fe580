import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MAX_DAILY_PURCHASES, POWER_ITEM } from '#rules/friend/friends';
import { type DailyPurchaseOptions, openDailyPurchase } from '../../../common/offer/createDailyOffer';
import { FriendModule } from '../FriendModule';
import { FriendProxy } from '../FriendProxy';

const createPowerOffer = (): DailyPurchaseOptions => ({
  itemCfg: { type: Entity.EEntityTypeItem, code: POWER_ITEM },
  maxBuyNum: MAX_DAILY_PURCHASES,
  hasBuyNum: FriendModule.Ins.powerInfo && (FriendModule.Ins.powerInfo.buyTimes ?? 0),
  moduleId: Module.Friend,
  buyFunc: ({ num, done }, onEnd) => FriendProxy.Ins.BuyPowerRequest({ buyTimes: done + num, done }, [], onEnd),
  fetch: () => FriendProxy.Ins.GetFriendPetCanInfoRequest(),
  now: createPowerOffer,
});

/** Lets the player buy power for cans and pets. */
export const buyPower = (): void => openDailyPurchase(createPowerOffer());
