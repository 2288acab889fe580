/*
 * Plays a simulated customer through time jumps, stages and purchases, and checks which home
 * screen offers are shown, how long they last and what they sell. Each test builds its own player
 * and keeps using it, so its steps depend on the time, purchases and claims of the steps before.
 * Most checks read the same activity data that the client gets, and expired or unavailable gifts
 * are checked by expecting the purchase to throw.
 */
import { expect, test } from 'vitest';
import { hero, item } from '#content/tables/items';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getAvailablePacks } from '#rules/activities/packs';
import { FOREVER } from '#rules/activities/runs';
import { amountOf } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { offerRun } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { ownsHeroType } from '#sandbox/features/heroes/rosterOf';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

const { Newfirstrecharge, CareerGift, FirstRecharge, PassGift, NewRole, NewRole1016, SmallGift, NoRechargeGift } = Code;
/**
 * The order matters: offeredActivities filters this list, so expected arrays follow it and not the
 * order in which the offers were made. Stage gifts and weekly gifts share PassGift and therefore
 * count as one activity here.
 */
const HOME_OFFER_CODES = [
  Newfirstrecharge,
  CareerGift,
  FirstRecharge,
  PassGift,
  NewRole,
  NewRole1016,
  SmallGift,
  NoRechargeGift,
];

const offeredActivities = (customer: PayingPlayer): Code[] => HOME_OFFER_CODES.filter((code) => customer.dataOf(code));
/**
 * Requires that PassGift is on offer at that moment, because the missing case isn't handled.
 */
const offeredStageGifts = (customer: PayingPlayer): number[] =>
  getAvailablePacks(PassGift, {}, customer.dataOf(PassGift)!, customer.player.now).map(({ code }) => code);

test('makes only a few offers at a time, when they are useful, and opens at most one a day without a tap', () => {
  // The player starts in section 28 with 27 stages passed, one short of the 28 that the first
  // recharge offer needs. The first snapshot is therefore empty.
  const customer = new PayingPlayer(1, 28);
  const { player } = customer;
  const reachStage = (stage: number) => {
    // The section number is one ahead of the number of passed stages, so stage 40 is passed when
    // section 41 is reached.
    advanceToStage(player, stage + 1);
    customer.waitAndSignIn(1);
  };
  const offeredAtStages = [offeredActivities(customer)];
  reachStage(28);
  offeredAtStages.push(offeredActivities(customer));
  reachStage(40);
  raiseToLevel(player, 20);
  customer.waitAndSignIn(1);
  offeredAtStages.push(offeredActivities(customer));
  expect(offeredAtStages).toEqual([[], [Newfirstrecharge], [Newfirstrecharge, PassGift, NewRole]]);
  // The first recharge activity reports a single flag, whereas the gift packs list the codes of
  // their quiet gifts. Gift 1 of both packs is quiet because only the first recharge offer may
  // open by itself that day.
  expect([
    customer.dataOf(Newfirstrecharge)?.extra?.isQuiet,
    customer.dataOf(PassGift)?.extra?.quiet,
    customer.dataOf(NewRole)?.extra?.quiet,
  ]).toEqual([false, [1], [1]]);

  // These stages raise the number of due gifts to 2, 3, 4 and 5. For stage 120 that is floor((120
  // - 40) / 20) + 1 = 5. With three gifts running, there is no space for the last two.
  for (const stage of [60, 80, 100, 120]) reachStage(stage);
  expect(offeredStageGifts(customer), 'at most three gifts at a time').toEqual([1, 2, 3]);
  // Stage gifts last four hours, so all three end here. The next offer takes the number that is
  // due now, which is 5, and gift 4 is skipped.
  customer.waitAndSignIn(4 * HOUR);
  expect(offeredStageGifts(customer), 'the latest gift follows when there is space again').toEqual([5]);
  expect(() => customer.buy(PassGift, 1), 'too late').toThrow();

  const offerCounts: number[] = [];
  let chainDays = 0;
  for (let day = 2; day <= 30; day++) {
    // Stages 140, 150, 160 and so on make a new stage gift due every second day, which keeps up
    // the competition for space during the month.
    reachStage(120 + 10 * day);
    customer.waitAndSignIn(DAY);
    offerCounts.push(offeredActivities(customer).length);
    if (customer.dataOf(SmallGift)) chainDays++;
  }
  // The series of gifts stays due from day 12 on, but its count never rises above 1. It is offered
  // once, and its seven days give seven daily samples.
  expect([Math.max(...offerCounts) <= 4, chainDays]).toEqual([true, 7]);
});

test('gives a red hero for the first recharge, rewards on the next two days, and then makes further offers', () => {
  const customer = new PayingPlayer();
  const { player } = customer;
  const [type, steakCode] = item('steak');
  const redHeroCode = hero('shiba_flame')[1];
  const claim = (day: number) => customer.claim(Newfirstrecharge, { day });
  expect(() => claim(1)).toThrow();
  customer.buy(Newfirstrecharge);
  expect(() => customer.buy(Newfirstrecharge)).toThrow();
  claim(1);
  expect(ownsHeroType(player, redHeroCode)).toBe(true);
  for (const day of [1, 2, 3, 4]) expect(() => claim(day), `day ${day}`).toThrow();
  const steaksBefore = amountOf(player, type, steakCode);
  customer.waitAndSignIn(DAY);
  claim(2);
  expect(amountOf(player, type, steakCode) - steaksBefore).toBe(15);
  expect(() => claim(3)).toThrow();
  // The career gift is due as soon as the first recharge is made. The payment goals wait until the
  // run of the first recharge activity has ended, and a reward is still unclaimed here.
  expect([
    offeredActivities(customer).includes(CareerGift),
    offeredActivities(customer).includes(FirstRecharge),
  ]).toEqual([true, false]);
  // The reward of the third day can still be claimed much later.
  customer.waitAndSignIn(9 * DAY);
  claim(3);
  expect(customer.dataOf(Newfirstrecharge)).toMatchObject({ oneisget: true, twoisget: true, threeisget: true });
  customer.waitAndSignIn(DAY);
  const offeredAfterDelay = [Newfirstrecharge, CareerGift, FirstRecharge].map((code) =>
    offeredActivities(customer).includes(code),
  );
  expect(offeredAfterDelay).toEqual([false, false, true]);

  // The player has paid 6 yuan, which reaches the first payment goal. This goal has several rewards, of which one can
  // be claimed each day.
  expect(customer.dataOf(FirstRecharge)).toMatchObject({ amount: 6, ready: [11] });
  customer.claim(FirstRecharge, { id: 11 });
  // Reward 12 needs reward 11 to have been claimed on an earlier day, so it is refused now and
  // ready after the next wait.
  expect(() => customer.claim(FirstRecharge, { id: 12 })).toThrow();
  customer.waitAndSignIn(DAY);
  expect(customer.dataOf(FirstRecharge)?.ready).toEqual([12]);

  // Saved games may contain a career gift that never ends. It must not take the place of another offer.
  offerRun(player, CareerGift, FOREVER);
  customer.waitAndSignIn(DAY);
  expect(offeredActivities(customer)).not.toContain(CareerGift);
});

test('sells a series of gifts in order, and makes one more gift available each day', () => {
  const customer = new PayingPlayer();
  customer.waitAndSignIn(12 * DAY);
  expect(() => customer.buy(SmallGift, 2)).toThrow();
  customer.buy(SmallGift, 1);
  expect(() => customer.buy(SmallGift, 1)).toThrow();
  // Two days later gift 3 is available too, so only the missing purchase of gift 2 can block it.
  // After that, both can be bought on the same day.
  customer.waitAndSignIn(2 * DAY);
  expect(() => customer.buy(SmallGift, 3), 'the second gift has to be bought first').toThrow();
  customer.buy(SmallGift, 2);
  customer.buy(SmallGift, 3);
  expect(customer.dataOf(SmallGift)?.targeted).toEqual([1, 2, 3]);
  customer.waitAndSignIn(7 * DAY);
  expect(customer.dataOf(SmallGift)).toBeUndefined();
});
