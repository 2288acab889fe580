import { expect, test } from 'vitest';
import { GREETING_CODE } from '#content/tables/rows/purse';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { enterWithItems, game, HALF_RESOLUTION, openActivity, playInBrowser, redeemCode } from './playInBrowser';

const VOUCHER_CODE = 34_800_001;

playInBrowser(60, HALF_RESOLUTION);

/** Payment page of the publisher, in a frame over the game. */
const getPaymentPage = () => game.page.frameLocator('iframe');

async function confirmPayment(expectedText: string, screenshotName: string): Promise<void> {
  await getPaymentPage().getByText(expectedText).waitFor();
  await game.takeScreenshot(screenshotName);
  await getPaymentPage().getByRole('button', { name: '确认' }).click();
  await game.closeRewardPanel();
}

const readModuleValue = (expression: string) => game.page.evaluate(`ClassUtils.getClass(${expression}`);
const readDiamonds = () => readModuleValue(`'WalletModule').Ins.getCurrency(1)`);

test('a player buys diamonds, pays for a gift with vouchers, and redeems the code from the announcement', async () => {
  await enterWithItems([3, VOUCHER_CODE, 6]);
  const before = Number(await readDiamonds());
  // Taps the second "+" at the top, which belongs to the diamonds.
  await game.page.mouse.click(683, 45, { delay: 50 });
  await game.waitUntilOpen('RechargeView');
  await game.takeScreenshot('recharge');
  await game.tapText('6元', 'RechargeView');
  // The payment page can be closed without paying. The same purchase is possible again after that.
  await getPaymentPage().getByText('测试支付，不会扣款').waitFor();
  await game.page.getByRole('button', { name: '关闭' }).click();
  await game.tapText('6元', 'RechargeView');
  await confirmPayment('60钻石', 'pay');
  expect(await readDiamonds()).toBe(before + 120);
  await game.tap('btn_close', 'RechargeView');

  await game.tap('btn_vip', 'HangUpView');
  await game.waitUntilOpen('ActView94');
  await game.takeScreenshot('vip');
  await game.tap('btn_close', 'ActView94');

  await openActivity(Code.TimeLimitGift);
  await game.tapText('6元', 'ActEntranceView');
  await confirmPayment('代金券已抵扣6元', 'pay_vouchers');
  expect(await readModuleValue(`'BagModule').Ins.getItemNumByID(${VOUCHER_CODE})`)).toBe(0);
  await game.tap('btn_close', 'ActEntranceView');

  await redeemCode(GREETING_CODE);
  expect(game.errors).toEqual([]);
});
