/*
 * Plays four board activities and checks their odds, their charges and what becomes of leftover
 * tokens. Tests that need thousands of draws call the activity's code through `operateDirectly`;
 * those about refusals send whole requests through `requestOperation`. The draws are random, so
 * counts are held against expected values with a tolerance, while token amounts must match
 * exactly.
 */
import { expect, test } from 'vitest';
import { ModuleHelpLO } from '#config/tables/module';
import { type ItemName, item } from '#content/tables/items';
import { DAY, HOUR } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { UseProp_Bag_C2S } from '#proxy/BagProto';
import { GetHangUpRewards_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { ReceieveDailyTaskBoxReward_Task_C2S, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { calendarEntryOf, getActivityModuleId } from '#rules/activities/calendar';
import { findPositionOnRing, PRIZE_RING_CODES } from '#rules/activities/rings';
import type { AnswerOf } from '#rules/activities/types';
import { amountOf, grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { readTables } from '#sandbox/core/tables';
import { contentOf, findActivity } from '#sandbox/features/activity/registerActivity';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { scaleFood } from '#sandbox/features/activity/scaleFood';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { expOf, raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { POINT_TYPES } from '#sandbox/features/tasks/taskLists';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

readTables();

const { Turntable, ImmortalTreasure, DiceBoard, NanGuaDeng } = Code;
/**
 * Each activity with the token it costs. The order matters: `allOwnedTokens` lists amounts in it,
 * so in [9, 9, 9, 8] the last number is the mallets.
 */
const BOARDS: readonly (readonly [Code, ItemName])[] = [
  [Turntable, 'fuel'],
  [ImmortalTreasure, 'pearl'],
  [DiceBoard, 'die'],
  [NanGuaDeng, 'mallet'],
];

/** Creates a player who can play all board activities and owns the given number of tokens for each activity. */
function createBoardPlayer(tokens = 0): SimulatedPlayer {
  const guest = new SimulatedPlayer();
  raiseToLevel(guest.player, 10);
  advanceToStage(guest.player, 70);
  openAllActivities(guest.player.world);
  handleSignIn(guest.player);
  if (tokens)
    grant(
      guest.player,
      BOARDS.map(([, name]) => item(name, tokens)),
    );
  return guest;
}
const ownedTokens = ({ player }: SimulatedPlayer, name: ItemName): number =>
  amountOf(player, item(name)[0], item(name)[1]);
const allOwnedTokens = (guest: SimulatedPlayer): number[] => BOARDS.map(([, name]) => ownedTokens(guest, name));

/**
 * A refused request comes out of `ask` as an exception, which the tests of invalid requests rely
 * on.
 */
const requestOperation = (guest: SimulatedPlayer, code: Code, args: object) =>
  guest.ask(DoCommonOperation_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });

/**
 * Performs an action by calling the activity's code directly. This is faster than sending a request, so a test can do
 * it thousands of times.
 */
function operateDirectly<C extends Code>(
  { player }: SimulatedPlayer,
  code: C,
  args: Record<string, unknown>,
): AnswerOf<C> {
  // The player must already have a run of this activity, and the activity an `operate`; otherwise
  // this throws before anything is drawn.
  return findActivity(code)!.operate!(player, runOf(player, code)!, args).info as AnswerOf<C>;
}

/** Returns the probabilities stated in the activity's help text, from 0 to 1, in the order of the text. */
const readHelpTextProbabilities = (code: Code): number[] =>
  Json.parse(ModuleHelpLO.get(getActivityModuleId(code))?.content)!.flatMap((line) => {
    // Only lines that end in a full-width colon and a percentage count: one ending in "：12.5%"
    // gives 0.125. Other lines give an empty list, which `flatMap` drops.
    const [, percent] = line.match(/：([\d.]+)%$/) ?? [];
    return percent ? Number(percent) / 100 : [];
  });

/** Fails if a count differs from its expected value by more than four standard deviations. */
function expectProbabilities(counts: readonly number[], odds: readonly number[]): void {
  const draws = counts.reduce((sum, num) => sum + num);
  // The root of the expected count is slightly more than the true standard deviation, and the 2
  // gives rare results some room. With odds of 0.01 and 10,000 draws, 100 are expected and 58 to
  // 142 pass.
  const wrong = counts.filter((num, i) => Math.abs(num - odds[i] * draws) > 4 * Math.sqrt(odds[i] * draws) + 2);
  // The lengths are compared as well, because a count without matching odds yields NaN above and
  // would never be listed as wrong.
  expect([counts.length, wrong]).toEqual([odds.length, []]);
}

/**
 * Counts how often each number from 1 to `size` occurs: [1, 3, 3] with size 3 gives [1, 0, 2].
 * Numbers outside that range are left out.
 */
const countNumbers = (keys: readonly number[], size: number): number[] =>
  Array.from({ length: size }, (_, i) => keys.filter((key) => key === i + 1).length);

test.each(PRIZE_RING_CODES)(
  'draws the prizes of activity %i with the probabilities in its help text, over ten thousand draws',
  (code) => {
    const guest = createBoardPlayer(10_000);
    const drawn = Array.from({ length: 1000 }, () => operateDirectly(guest, code, { times: 10 }).bingo).flat();
    const slots = contentOf(code)[1].map(([, , [prize]]) => prize);
    // The slots are scaled for this player before a drawn prize is looked up among them. Positions
    // start at 1, so the 0 for a prize that isn't found falls into no slot.
    const prizeNumbers = drawn.map((prize) => findPositionOnRing(prize, scaleFood(guest.player, slots)) ?? 0);
    expectProbabilities(countNumbers(prizeNumbers, slots.length), readHelpTextProbabilities(code));
    // A thousand calls of ten draws use up exactly the 10,000 tokens of this activity; the other
    // three kinds must be left.
    expect(allOwnedTokens(guest).filter((num) => num === 0)).toHaveLength(1);
  },
);

test('throws each number of the die equally often, over ten thousand throws', () => {
  const guest = createBoardPlayer(10_000);
  const steps = Array.from({ length: 1000 }, () => operateDirectly(guest, DiceBoard, { times: 10 }).steps).flat();
  expectProbabilities(countNumbers(steps, 6), Array(6).fill(1 / 6));
  const { id, round } = runOf(guest.player, DiceBoard)!.state as { id: number; round: number };
  // The board has 24 fields to a round, so a total of 50 steps ends in round 2 on field 2. This
  // shows that the position follows from the very steps that were answered.
  expect(24 * round + id).toBe(steps.reduce((sum, step) => sum + step));
});

/** Smashes a jar and returns the code of its content. */
function smashJar(guest: SimulatedPlayer, index: number): number {
  operateDirectly(guest, NanGuaDeng, { index });
  return (runOf(guest.player, NanGuaDeng)!.state as { zMap: number[] }).zMap[index];
}

test('draws the content of jars with the probabilities in the help text, and hides the treasure in a random jar', () => {
  const guest = createBoardPlayer(10_000);
  const findCount = contentOf(NanGuaDeng)[3].length;
  const found: number[] = [];
  const hitCounts: number[] = [];
  // Stops short of the 10,000 mallets because a floor is always played to its end: it has 36 jars,
  // so one begun at 9,899 ends by 9,935.
  for (let floor = 1; found.length < 9_900; floor++) {
    for (let index = 0; ; index++) {
      const code = smashJar(guest, index);
      found.push(code);
      // Codes from 100 to 899 are the floor's treasure, which ends the floor; after anything else
      // the next jar is smashed.
      if (code < 100 || code >= 900) continue;
      hitCounts.push(index + 1);
      break;
    }
    operateDirectly(guest, NanGuaDeng, { next: floor + 1 });
  }
  // Only finds with codes below 100 are compared, and their odds come first in the help text; the
  // lines after them are cut off.
  expectProbabilities(
    countNumbers(
      found.filter((code) => code < 100),
      findCount,
    ),
    readHelpTextProbabilities(NanGuaDeng).slice(0, findCount),
  );
  const averageHits = hitCounts.reduce((sum, num) => sum + num) / hitCounts.length;
  // A treasure equally likely in each of 36 jars is found after (1 + 36) / 2 = 18.5 jars on
  // average. Some 500 floors are played, which puts the standard error near 0.5, so a tolerance of
  // 2 rarely fails by chance.
  expect(Math.abs(averageHits - 18.5)).toBeLessThan(2);
});

test('refuses invalid requests without charging anything', () => {
  const guest = createBoardPlayer(9);
  // With nine tokens of each kind, ten draws are one too many. Jars are numbered 0 to 35, so 36
  // and -1 don't exist, and floor 2 stays closed until the treasure of floor 1 is found.
  const invalidRequests: readonly (readonly [Code, object])[] = [
    ...PRIZE_RING_CODES.flatMap((code) =>
      [{ times: 10 }, { times: 2 }, { times: -1 }, {}].map((args) => [code, args] as const),
    ),
    ...[{ times: 10 }, { times: 0.5 }].map((args) => [DiceBoard, args] as const),
    ...[{ index: 36 }, { index: -1 }, { next: 2 }, { type: 4, code: 1 }, { type: 1, code: 201 }, {}].map(
      (args) => [NanGuaDeng, args] as const,
    ),
  ];
  for (const [code, args] of invalidRequests)
    expect(() => requestOperation(guest, code, args), JSON.stringify(args)).toThrow();
  // A valid request to compare with: jar 5 costs one mallet, and smashing it again is refused
  // without a charge, which leaves 8.
  requestOperation(guest, NanGuaDeng, { index: 5 });
  expect(
    () => requestOperation(guest, NanGuaDeng, { index: 5 }),
    'hides the chosen treasure again on later floors, up to its maximum number',
  ).toThrow();
  expect(allOwnedTokens(guest)).toEqual([9, 9, 9, 8]);
});

test('hides the treasure that the player chose until its limit is reached', () => {
  const guest = createBoardPlayer(400);
  const [, [code, reward, maxCount]] = contentOf(NanGuaDeng)[0];
  const amountBefore = amountOf(guest.player, reward[0], reward[1]);
  // Sent only once, so the choice has to hold for the later floors by itself.
  requestOperation(guest, NanGuaDeng, { type: 1, code, isUsual: true });
  const treasures: number[] = [];
  for (let floor = 1; floor <= 3 * maxCount + 1; floor++) {
    const { taken } = runOf(guest.player, NanGuaDeng)!.state as { taken: Record<number, number> };
    // The chosen treasure lies on every third floor, 1, 4, 7 and so on, and counts as taken from
    // the floor after. With a limit of 2, the count is 0 on floor 1, 1 on floors 2 to 4, and 2
    // from floor 5; floor 7 must then hide another.
    expect(taken[code] ?? 0).toBe(Math.min(maxCount, Math.ceil((floor - 1) / 3)));
    for (let index = 0; ; index++) {
      const found = smashJar(guest, index);
      if (found < 100 || found >= 900) continue;
      if (floor % 3 === 1) treasures.push(found);
      break;
    }
    operateDirectly(guest, NanGuaDeng, { next: floor + 1 });
  }
  expect(treasures.slice(0, maxCount)).toEqual(Array(maxCount).fill(code));
  expect(treasures[maxCount]).not.toBe(code);
  // At least, not exactly, since other jars may hold the same item.
  expect(amountOf(guest.player, reward[0], reward[1])).toBeGreaterThanOrEqual(amountBefore + maxCount * reward[2]);
});

test('adds tokens to the pot but not to the income from hourglasses, and exchanges leftover tokens for food once', () => {
  const guest = createBoardPlayer();
  guest.wait(5 * HOUR);
  guest.ask(GetHangUpRewards_HangUpSystem_C2S, {});
  expect(allOwnedTokens(guest)).toEqual([10, 10, 5, 15]);
  grant(guest.player, [item('hourglass', 5)]);
  guest.ask(UseProp_Bag_C2S, { code: item('hourglass')[1], num: 5 });
  // Still the 10 from the pot: the five hourglasses have brought no fuel.
  expect(ownedTokens(guest, 'fuel')).toBe(10);

  // Enough points for the daily boxes, which raise the dice from 5 to 10 below.
  expOf(guest.player)[POINT_TYPES[Type.Daily]] = 1000;
  // This request opens all of the day's reward boxes at once.
  guest.ask(ReceieveDailyTaskBoxReward_Task_C2S, { id: 1 });
  expect(ownedTokens(guest, 'die')).toBe(10);

  // The first wait outlasts the week for which the activities were opened, so that sign-in
  // exchanges the tokens. The sign-ins on days 8 and 15 must not do it again, hence one mail for
  // each activity.
  for (const days of [7, 1, 7]) {
    guest.wait(days * DAY);
    handleSignIn(guest.player);
  }
  const refundMails = mailsOf(guest.player).filter(({ key }) => key === Mail.EMailTypeActivityExpiredItemReturn);
  const countRefunds = (code: Code) =>
    refundMails.filter(({ propertys = [] }) => propertys[0] === calendarEntryOf(code)?.name).length;
  expect(allOwnedTokens(guest)).toEqual([0, 0, 0, 0]);
  expect(BOARDS.map(([code]) => countRefunds(code))).toEqual([1, 1, 1, 1]);
});
