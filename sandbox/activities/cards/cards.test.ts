import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { midnightBefore, nextDay } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GetHangUpRewards_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { EMailType_Mail_Enum as Mail, ReadMail_Mail_C2S } from '#proxy/MailProto';
import { amountOf } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { hangUpInfo, limitOf } from '#sandbox/features/campaign/pot';
import { vipOf } from '#sandbox/features/player/vip';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

const [type, steak] = item('steak');

test("pays the month card's daily reward for thirty days, claimed or by mail, and reports the card's end", () => {
  const customer = new PayingPlayer();
  const { player } = customer;
  const limit = limitOf(player);
  const had = amountOf(player, type, steak);
  customer.buy(Code.MonthCard);
  expect(limitOf(player) - limit).toBe(HOUR);
  expect(() => customer.buy(Code.MonthCard), "a second card can't be bought while the first is active").toThrow();
  customer.claim(Code.MonthCard);
  expect(() => customer.claim(Code.MonthCard)).toThrow();
  customer.signInAfter(nextDay(player.now) - player.now);
  expect(customer.dataOf(Code.MonthCard)?.giftDt).toBe(0);
  customer.claim(Code.MonthCard);
  customer.signInAfter(40 * DAY);
  customer.signInAfter(DAY);
  expect(customer.mailsOf(Mail.EMailTypeMonthCardReward).filter(([name]) => name === '尊享月卡')).toEqual([
    ['尊享月卡', 28],
  ]);
  expect(customer.mailsOf(Mail.EMailTypeEnjoyCardExpired)).toEqual([['尊享月卡']]);
  customer.ask(ReadMail_Mail_C2S, {});
  expect(amountOf(player, type, steak) - had).toBe(30 * 5);
  expect(limitOf(player)).toBe(limit);
  customer.buy(Code.MonthCard);
  expect(limitOf(player) - limit).toBe(HOUR);
});

// Buying a card also raises the VIP level, which adds a bonus of its own.
test.each([
  ['begins after two of four hours', Code.WholeLifeCard, 0, 1 + (0.1 + 0.1) / 2],
  ['ends after two of four hours', Code.MonthCard1009, 7 * DAY, 1 + 0.03 / 2 + 0.05],
])('adds food to the pot only while a card is active: the card %s', (_, code, life, share) => {
  const [holder, other] = [new PayingPlayer(), new PayingPlayer()];
  const foodOf = ({ player }: PayingPlayer) =>
    hangUpInfo(player).hangUpRewards?.find(({ type }) => type === 1)?.num ?? 0;
  const both = (wait: number) => {
    for (const customer of [holder, other]) customer.wait(wait);
  };
  if (life) {
    holder.buy(code);
    both(midnightBefore(holder.player.now) + life - 2 * HOUR - holder.player.now);
    for (const customer of [holder, other]) customer.ask(GetHangUpRewards_HangUpSystem_C2S, {});
    both(4 * HOUR);
  } else {
    both(2 * HOUR);
    holder.buy(code);
    both(2 * HOUR);
  }
  expect(foodOf(holder) / foodOf(other)).toBeCloseTo(share, 3);
});

test('sends one mail for each VIP level to owners of the lifetime card', () => {
  const customer = new PayingPlayer();
  const levels = () => customer.mailsOf(Mail.EMailTypeVipLevel).map(([level]) => level);
  customer.buy(Code.MonthCard1009);
  expect([vipOf(customer.player).vipLevel, levels()]).toEqual([1, []]);
  customer.buy(Code.WholeLifeCard);
  expect([vipOf(customer.player).vipLevel, levels()]).toEqual([2, [1, 2]]);
  customer.buy(Code.MonthCard);
  expect(levels()).toEqual([1, 2, 3]);
});
