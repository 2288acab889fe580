/*
 * Tests the tree that grows cakes and the activity in which they are eaten, mostly through
 * requests like those of a client. One table-driven test checks the growth rules alone, and the
 * others play through harvesting, eating, buying tools and the end of the festival. The tables
 * have to be loaded before the tests run, because the expected values come from their rows.
 */
import { expect, test } from 'vitest';
import { diamonds, item } from '#content/tables/items';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { calendarEntryOf } from '#rules/activities/calendar';
import { MoonCakeOperation } from '#rules/activities/moonCakes';
import { countRipeCakes, getGrowthStartAfterHarvest, MoonTreeOperation } from '#rules/activities/moonTree';
import { countProgress } from '#sandbox/common/taskProgress';
import { amountOf, grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { readTables } from '#sandbox/core/tables';
import { contentOf, findActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { foodIncomeOf } from '#sandbox/features/campaign/pot';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

readTables();

const { CutDownTrees: TREE, MoonCakeEating: CAKES } = Code;

// The columns are minutes per cake, elapsed seconds, expected cakes and the expected new start of
// growth. After 50 minutes at 30 minutes per cake, the start moves only to minute 30, so 20
// minutes still count towards the next cake. Once the night's limit is exceeded, the start moves
// to the harvest time and the surplus is lost.
test.each([
  ['nothing yet', 30, 29 * MINUTE, 0, 0],
  ['one cake has grown, and part of the next one', 30, 50 * MINUTE, 1, 30 * MINUTE],
  ['as many cakes as grow in one night', 15, 8 * HOUR, 32, 8 * HOUR],
  ['no more cakes after that night', 15, 3 * DAY, 32, 3 * DAY],
])('grows cakes on the tree: %s', (_, minutes, elapsedSeconds, cakeCount, growthStart) => {
  const tool = { ...rowsOf(TREE)[0], cd: minutes * MINUTE };
  expect([countRipeCakes(tool, 0, elapsedSeconds), getGrowthStartAfterHarvest(tool, 0, elapsedSeconds)]).toEqual([
    cakeCount,
    growthStart,
  ]);
});

/** Creates a player who has unlocked the festival. */
function createFestivalPlayer(): SimulatedPlayer {
  // The level and stage are raised before the sign-in, so that the sign-in already sees a player
  // who meets the requirements.
  const guest = new SimulatedPlayer();
  raiseToLevel(guest.player, 10);
  advanceToStage(guest.player, 70);
  handleSignIn(guest.player);
  return guest;
}

const cakesOf = ({ player }: SimulatedPlayer): number[] =>
  contentOf(CAKES)[0].map(([code]) => amountOf(player, item('moonCake')[0], code));
const operate = (guest: SimulatedPlayer, code: Code, args: object) =>
  guest.ask(DoCommonOperation_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });

test('harvests and eats cakes, and gives each reward once when enough were eaten', () => {
  const guest = createFestivalPlayer();
  operate(guest, TREE, { operType: MoonTreeOperation.Harvest });
  // A new run starts with eight hours of growth, which is 16 cakes at 30 minutes each.
  expect(cakesOf(guest).reduce((sum, cakeCount) => sum + cakeCount)).toBe(16);
  const [[code], [, secondCake]] = [contentOf(CAKES)[0][0], contentOf(CAKES)[0]];
  // The kinds of harvested cakes are random, so a fixed 20 are granted to make two rounds of 10
  // possible.
  grant(guest.player, [item('moonCake', 20), [item('moonCake')[0], secondCake[0], 1]]);
  // Returns a function instead of sending the request, because `toThrow` has to make the call
  // itself. The plain steps below therefore end with a second pair of parentheses.
  const eat = (cake: number, cakeCount: number) => () =>
    operate(guest, CAKES, { operType: MoonCakeOperation.Eat, code: cake, num: cakeCount });
  const take = (id: number) => () => operate(guest, CAKES, { operType: MoonCakeOperation.TakePresent, id });
  expect(take(1)).toThrow();
  // Fails because 3 isn't the count that the server works out, although the player has enough
  // cakes.
  expect(eat(code, 3)).toThrow();
  eat(code, 10)();
  eat(code, 10)();
  expect(runOf(guest.player, CAKES)?.state).toEqual({ grade: 20, targeted: [] });
  // The second present is refused while the first is still unclaimed.
  expect(take(2)).toThrow();
  take(1)();
  expect(take(1)).toThrow();
});

test('sells a better tool only once, and gives the last tool to players who have paid enough real money', () => {
  const guest = createFestivalPlayer();
  const buy = (id: number) => () => operate(guest, TREE, { operType: MoonTreeOperation.BuyTool, id });
  const toolsOf = () => findActivity(TREE)!.dataOf(guest.player, runOf(guest.player, TREE)!);
  grant(guest.player, [diamonds(300)]);
  buy(3)();
  // Tool 3 already belongs to the player. Tool 4 has no price, so it can't be bought at all.
  expect(buy(3)).toThrow();
  expect(buy(4)).toThrow();
  expect(toolsOf()).toMatchObject({ tools: [1, 3], paid: 0 });
  // Raises the total of real payments without a purchase. The tool without a price then appears by
  // itself, as ownership is worked out on each read.
  countProgress(guest.player, TaskSubType.RechargeMoney, 98);
  expect(toolsOf()).toMatchObject({ tools: [1, 3, 4], paid: 98 });
});

test('returns leftover cakes as food by mail, once', () => {
  const guest = createFestivalPlayer();
  operate(guest, TREE, { operType: MoonTreeOperation.Harvest });
  // The first wait of seven days takes the player past the end of the run. The two further days
  // with a sign-in would reveal a second mail.
  for (let i = 0; i < 3; i++) {
    guest.wait(i ? DAY : 7 * DAY);
    handleSignIn(guest.player);
  }
  const mails = mailsOf(guest.player).filter(
    ({ key, propertys = [] }) =>
      key === Mail.EMailTypeActivityExpiredItemReturn && propertys[0] === calendarEntryOf(TREE)?.name,
  );
  expect(cakesOf(guest)).toEqual([0, 0, 0]);
  // The 32 cakes are 16 from the harvest above and 16 that settling harvests at the end of the
  // run. The list has one element, so exactly one mail is allowed.
  expect(mails.map(({ attachs }) => attachs)).toEqual([foodIncomeOf(guest.player, 32 * 30)]);
});
