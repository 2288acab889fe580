/*
 * Prepares the state that the recharge views read from the shared modules: currency, VIP level, a
 * running voucher activity and the list of goods. Samples that need the goods call `setUpGoods`
 * first and then add or return what is special to their view. The others pass fixed data or only
 * start an activity.
 */
import { toList } from '#extension/collection/List';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { PlayerModule } from '#module/player/PlayerModule';
import { RechargeModule } from '#module/recharge/RechargeModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS, VOUCHER_GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Sets up the list of goods, as the payment service gives it. The player has bought the two most expensive diamond
 * offers before.
 */
function setUpGoods(): void {
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  PlayerModule.Ins.updateVipInfo({ vipLevel: 3, exp: 170 });
  // Keeps a repeated run from calling `onEnterGame` again once the module listens to the
  // activities.
  if (!RechargeModule.Ins.isListeningTo(ActivityModule.Ins)) RechargeModule.Ins.onEnterGame();
  runActivity(Activity.Vouchers, { data: {}, config: [0] });
  // The purchases go by index, so this relies on `DIAMOND_GOODS` starting with the most expensive
  // offers. `rewards` is JSON text, not an array.
  RechargeModule.Ins.goodList = [
    ...DIAMOND_GOODS.map((goods, i) => ({ ...goods, module_id: 1010, buy_num: i < 2 ? 1 : 0 })),
    ...VOUCHER_GOODS.map((goods) => ({ ...goods, module_id: 0, buy_num: 0, rewards: '[[3,34800001,1]]' })),
  ];
}

export default {
  QQIOSRechargePanel: { url: 'https://pay.thornvale.example/?order=1', name: '60钻石', price: 6 },
  ActView21: () =>
    runActivity(Activity.UserNameRecharge, {
      data: { amount: 128, targeted: [] },
      content: [[1, 100]],
      config: [
        [1, 2, 200],
        [3, 30000116, 5],
        [3, 30000191, 1],
      ],
    }),
  ActView21Kefu: { activityCode: Activity.UserNameRecharge },
  ActView94: () => {
    setUpGoods();
    // Comes after `setUpGoods`, which also updates the VIP info but passes no `vipGiftGot`.
    PlayerModule.Ins.updateVipInfo({ vipLevel: 3, exp: 170, vipGiftGot: toList([0, 1, 1, 0]) });
  },
  RechargeView: (urlParams?: URLSearchParams) => {
    setUpGoods();
    return { index: Number(urlParams?.get('index') ?? 0) };
  },
} satisfies Samples;
