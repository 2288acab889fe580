/*
 * Buys cards for simulated players, moves their clocks forward and checks what the cards paid:
 * daily rewards, a higher pot limit, extra food and VIP mails. Each test creates its own players,
 * so no card state passes from one test to another. The month card test signs in after each wait
 * and then expects mails for the missed days, while the pot test just waits and compares a card
 * owner with a player who bought nothing.
 */
import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { midnightBefore, nextDay } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GetHangUpRewards_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { EMailType_Mail_Enum as Mail, ReadMail_Mail_C2S } from '#proxy/MailProto';
import { amountOf } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { hangUpInfo, potLimitOf } from '#sandbox/features/campaign/pot';
import { vipOf } from '#sandbox/features/player/vip';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

const [type, steak] = item('steak');

test("pays the month card's daily reward for thirty days, claimed or by mail, and reports the card's end", () => {
  const payingPlayer = new PayingPlayer();
  const { player } = payingPlayer;
  const limitBefore = potLimitOf(player);
  const amountBefore = amountOf(player, type, steak);
  payingPlayer.buy(Code.MonthCard);
  expect(potLimitOf(player) - limitBefore).toBe(HOUR);
  expect(() => payingPlayer.buy(Code.MonthCard), "a second card can't be bought while the first is active").toThrow();
  payingPlayer.claim(Code.MonthCard);
  expect(() => payingPlayer.claim(Code.MonthCard)).toThrow();
  // Moves to the next midnight. The first day is already paid and the second can still be claimed,
  // so no mail is due yet and giftDt goes back to 0.
  payingPlayer.waitAndSignIn(nextDay(player.now) - player.now);
  expect(payingPlayer.dataOf(Code.MonthCard)?.giftDt).toBe(0);
  payingPlayer.claim(Code.MonthCard);
  // Stays away past the card's end. With 2 of the 30 days claimed by hand, one mail must cover the
  // other 28. The extra day after it shows that an ended card sends neither mail again.
  payingPlayer.waitAndSignIn(40 * DAY);
  payingPlayer.waitAndSignIn(DAY);
  expect(payingPlayer.mailsOf(Mail.EMailTypeMonthCardReward).filter(([name]) => name === '尊享月卡')).toEqual([
    ['尊享月卡', 28],
  ]);
  expect(payingPlayer.mailsOf(Mail.EMailTypeEnjoyCardExpired)).toEqual([['尊享月卡']]);
  payingPlayer.ask(ReadMail_Mail_C2S, {});
  // Two claimed days and 28 mailed days at 5 steaks each make 150.
  expect(amountOf(player, type, steak) - amountBefore).toBe(30 * 5);
  expect(potLimitOf(player)).toBe(limitBefore);
  payingPlayer.buy(Code.MonthCard);
  expect(potLimitOf(player) - limitBefore).toBe(HOUR);
});

// Buying a card also raises the VIP level, which gives the player an additional bonus.
test.each([
  ['starts two hours before the pot is checked', Code.WholeLifeCard, 0, 1 + (0.1 + 0.1) / 2],
  ['ends two hours before the pot is checked', Code.MonthCard1009, 7 * DAY, 1 + 0.03 / 2 + 0.05],
])('adds food to the pot only while a card is active: the card %s', (_, code, duration, expectedRatio) => {
  const [cardOwner, otherPlayer] = [new PayingPlayer(), new PayingPlayer()];
  const foodOf = ({ player }: PayingPlayer) =>
    hangUpInfo(player).hangUpRewards?.find(({ type }) => type === 1)?.num ?? 0;
  const waitBoth = (wait: number) => {
    for (const payingPlayer of [cardOwner, otherPlayer]) payingPlayer.wait(wait);
  };
  if (duration) {
    cardOwner.buy(code);
    // The card's days are counted from the midnight before the purchase, not from the purchase
    // itself, so this wait stops exactly two hours before the card ends.
    waitBoth(midnightBefore(cardOwner.player.now) + duration - 2 * HOUR - cardOwner.player.now);
    // Both players empty their pots here, so that the later comparison covers just the next four
    // hours, two with the card and two without it.
    for (const payingPlayer of [cardOwner, otherPlayer]) payingPlayer.ask(GetHangUpRewards_HangUpSystem_C2S, {});
    waitBoth(4 * HOUR);
  } else {
    waitBoth(2 * HOUR);
    cardOwner.buy(code);
    waitBoth(2 * HOUR);
  }
  // In the first case the card and VIP bonuses of 0.1 each apply for two of the four hours, giving
  // 1.1. In the second the card's 0.03 applies for half of the time, but the VIP bonus of 0.05
  // outlasts the card and counts in full, giving 1.065.
  expect(foodOf(cardOwner) / foodOf(otherPlayer)).toBeCloseTo(expectedRatio, 3);
});

test('sends one mail for each VIP level to owners of the lifetime card', () => {
  const payingPlayer = new PayingPlayer();
  const levels = () => payingPlayer.mailsOf(Mail.EMailTypeVipLevel).map(([level]) => level);
  payingPlayer.buy(Code.MonthCard1009);
  expect([vipOf(payingPlayer.player).vipLevel, levels()]).toEqual([1, []]);
  payingPlayer.buy(Code.WholeLifeCard);
  // The mail for level 1 arrives late, together with the one for level 2, because the player had
  // no lifetime card when reaching level 1.
  expect([vipOf(payingPlayer.player).vipLevel, levels()]).toEqual([2, [1, 2]]);
  payingPlayer.buy(Code.MonthCard);
  expect(levels()).toEqual([1, 2, 3]);
});
