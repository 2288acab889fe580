import { CLIENT_TYPE } from '#define/Client';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { nameOf, VOUCHER, VOUCHER_GOODS } from '#rules/payment/goods';
import { activity } from '#sandbox/features/activity/activity';

activity({
  code: Code.Vouchers,
  config: [CLIENT_TYPE.H5],
  dataOf: () => ({}),
  offers: () =>
    VOUCHER_GOODS.map((goods) => {
      const { id, diamond = 0, give = 0 } = goods;
      const rewards = [[Entity.EEntityTypeItem, VOUCHER, diamond + give]] as const;
      return { key: id, goods: id, name: nameOf(goods), rewards };
    }),
});
