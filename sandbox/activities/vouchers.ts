/*
 * Offers vouchers for real money, turning each entry of `VOUCHER_GOODS` into an offer that rewards
 * one kind of item.
 */
import { CLIENT_TYPE } from '#define/Client';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { productNameOf, VOUCHER_CODE, VOUCHER_GOODS } from '#rules/payment/goods';
import { registerActivity } from '#sandbox/features/activity/registerActivity';

registerActivity({
  code: Code.Vouchers,
  config: [CLIENT_TYPE.H5],
  dataOf: () => ({}),
  offers: () =>
    VOUCHER_GOODS.map((goods) => {
      // Missing amounts count as 0, so goods with a `diamond` of 60 and no `give` yield 60
      // vouchers.
      const { id, diamond = 0, give = 0 } = goods;
      const rewards = [[Entity.EEntityTypeItem, VOUCHER_CODE, diamond + give]] as const;
      return { key: id, goods: id, name: productNameOf(goods), rewards };
    }),
});
