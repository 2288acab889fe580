/*
 * Simulates 30 days of daily card claims and voucher grants, buying a gift whenever the balance
 * allows, to check that vouchers alone sustain both the gifts and the VIP level.
 */
import { expect, test } from 'vitest';
import { BUDGET } from '#content/tables/budget';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { VOUCHER_CODE } from '#rules/payment/goods';
import { amountOf, grant } from '#sandbox/common/trade';
import { PayingPlayer } from '#test/harness/PayingPlayer';
import { vipOf } from '../player/vip';

test('a player who never pays reaches VIP 2 within a month, and buys a gift each week with vouchers', () => {
  const customer = new PayingPlayer();
  const { player } = customer;
  const dailyTaskVouchers = BUDGET.tasks.day.voucher;
  let giftCount = 0;
  for (let day = 1; day <= 30; day++) {
    customer.claim(Code.WholeLifeCard1092);
    grant(player, [[Entity.EEntityTypeItem, VOUCHER_CODE, dailyTaskVouchers]]);
    // Vouchers must cover the whole bill here. `settleOrder` grants VIP experience for the part of
    // the price left after vouchers, so a shortfall would change `exp` and break the check below.
    if (amountOf(player, Entity.EEntityTypeItem, VOUCHER_CODE) >= 6) {
      const { exp } = vipOf(player);
      customer.buy(Code.TimeLimitGift, 2);
      giftCount++;
      expect(vipOf(player).exp, 'gifts bought with vouchers give no VIP experience').toBe(exp);
    }
    customer.waitAndSignIn(DAY);
  }
  expect([vipOf(player).vipLevel, giftCount]).toEqual([2, 5]);
});
