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
import { placeOf, RINGS } from '#rules/activities/rings';
import type { AnswerOf } from '#rules/activities/types';
import { amountOf, grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { readTables } from '#sandbox/core/tables';
import { contentOf, findActivity } from '#sandbox/features/activity/activity';
import { scaleFood } from '#sandbox/features/activity/prizes';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { exp, raiseToLevel } from '#sandbox/features/player/playerInfo';
import { POINTS } from '#sandbox/features/tasks/lists';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

readTables();

const { Turntable, ImmortalTreasure, DiceBoard, NanGuaDeng } = Code;
const BOARDS: readonly (readonly [Code, ItemName])[] = [
  [Turntable, 'fuel'],
  [ImmortalTreasure, 'pearl'],
  [DiceBoard, 'die'],
  [NanGuaDeng, 'mallet'],
];

/** Creates a player for whom all board activities are open, with the given number of tokens for each. */
function comeToPlay(tokens = 0): SimulatedPlayer {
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
const owned = ({ player }: SimulatedPlayer, name: ItemName): number => amountOf(player, item(name)[0], item(name)[1]);
const allOwned = (guest: SimulatedPlayer): number[] => BOARDS.map(([, name]) => owned(guest, name));

const ask = (guest: SimulatedPlayer, code: Code, args: object) =>
  guest.ask(DoCommonOperation_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });

/** Plays without sending a message, which is fast enough for thousands of runs. */
function play<C extends Code>({ player }: SimulatedPlayer, code: C, args: Record<string, unknown>): AnswerOf<C> {
  return findActivity(code)!.operate!(player, runOf(player, code)!, args).info as AnswerOf<C>;
}

/** Chances that the activity's help text names, 0 to 1, in order. */
const oddsIn = (code: Code): number[] =>
  Json.parse(ModuleHelpLO.get(getActivityModuleId(code))?.content)!.flatMap((line) => {
    const [, percent] = line.match(/：([\d.]+)%$/) ?? [];
    return percent ? Number(percent) / 100 : [];
  });

/** Fails if a count differs from its expected value by more than four standard deviations. */
function expectOdds(counts: readonly number[], odds: readonly number[]): void {
  const draws = counts.reduce((sum, num) => sum + num);
  const wrong = counts.filter((num, i) => Math.abs(num - odds[i] * draws) > 4 * Math.sqrt(odds[i] * draws) + 2);
  expect([counts.length, wrong]).toEqual([odds.length, []]);
}

const count = (keys: readonly number[], size: number): number[] =>
  Array.from({ length: size }, (_, i) => keys.filter((key) => key === i + 1).length);

test.each(RINGS)('draws the prizes of ring %i with the chances in its help text, over ten thousand runs', (code) => {
  const guest = comeToPlay(10_000);
  const drawn = Array.from({ length: 1000 }, () => play(guest, code, { times: 10 }).bingo).flat();
  const slots = contentOf(code)[1].map(([, , [prize]]) => prize);
  const places = drawn.map((prize) => placeOf(prize, scaleFood(guest.player, slots)) ?? 0);
  expectOdds(count(places, slots.length), oddsIn(code));
  expect(allOwned(guest).filter((num) => num === 0)).toHaveLength(1);
});

test('throws each number of the die equally often, over ten thousand throws', () => {
  const guest = comeToPlay(10_000);
  const steps = Array.from({ length: 1000 }, () => play(guest, DiceBoard, { times: 10 }).steps).flat();
  expectOdds(count(steps, 6), Array(6).fill(1 / 6));
  const { id, round } = runOf(guest.player, DiceBoard)!.state as { id: number; round: number };
  expect(24 * round + id).toBe(steps.reduce((sum, step) => sum + step));
});

/** Smashes a jar and returns the code of its content. */
function smash(guest: SimulatedPlayer, index: number): number {
  play(guest, NanGuaDeng, { index });
  return (runOf(guest.player, NanGuaDeng)!.state as { zMap: number[] }).zMap[index];
}

test('fills ten thousand jars as the help text says, and hides the treasure at random', () => {
  const guest = comeToPlay(10_000);
  const finds = contentOf(NanGuaDeng)[3].length;
  const found: number[] = [];
  const blows: number[] = [];
  for (let floor = 1; found.length < 9_900; floor++) {
    for (let index = 0; ; index++) {
      const code = smash(guest, index);
      found.push(code);
      if (code < 100 || code >= 900) continue;
      blows.push(index + 1);
      break;
    }
    play(guest, NanGuaDeng, { next: floor + 1 });
  }
  expectOdds(
    count(
      found.filter((code) => code < 100),
      finds,
    ),
    oddsIn(NanGuaDeng).slice(0, finds),
  );
  const mean = blows.reduce((sum, num) => sum + num) / blows.length;
  expect(Math.abs(mean - 18.5)).toBeLessThan(2);
});

test('refuses invalid requests without charging anything', () => {
  const guest = comeToPlay(9);
  const wishes: readonly (readonly [Code, object])[] = [
    ...RINGS.flatMap((code) => [{ times: 10 }, { times: 2 }, { times: -1 }, {}].map((args) => [code, args] as const)),
    ...[{ times: 10 }, { times: 0.5 }].map((args) => [DiceBoard, args] as const),
    ...[{ index: 36 }, { index: -1 }, { next: 2 }, { type: 4, code: 1 }, { type: 1, code: 201 }, {}].map(
      (args) => [NanGuaDeng, args] as const,
    ),
  ];
  for (const [code, args] of wishes) expect(() => ask(guest, code, args), JSON.stringify(args)).toThrow();
  ask(guest, NanGuaDeng, { index: 5 });
  expect(() => ask(guest, NanGuaDeng, { index: 5 }), "a jar can't be smashed twice").toThrow();
  expect(allOwned(guest)).toEqual([9, 9, 9, 8]);
});

test('hides the treasure that the player chose until its limit is reached', () => {
  const guest = comeToPlay(400);
  const [, [code, reward, most]] = contentOf(NanGuaDeng)[0];
  const had = amountOf(guest.player, reward[0], reward[1]);
  ask(guest, NanGuaDeng, { type: 1, code, isUsual: true });
  const treasures: number[] = [];
  for (let floor = 1; floor <= 3 * most + 1; floor++) {
    const { taken } = runOf(guest.player, NanGuaDeng)!.state as { taken: Record<number, number> };
    expect(taken[code] ?? 0).toBe(Math.min(most, Math.ceil((floor - 1) / 3)));
    for (let index = 0; ; index++) {
      const found = smash(guest, index);
      if (found < 100 || found >= 900) continue;
      if (floor % 3 === 1) treasures.push(found);
      break;
    }
    play(guest, NanGuaDeng, { next: floor + 1 });
  }
  expect(treasures.slice(0, most)).toEqual(Array(most).fill(code));
  expect(treasures[most]).not.toBe(code);
  expect(amountOf(guest.player, reward[0], reward[1])).toBeGreaterThanOrEqual(had + most * reward[2]);
});

test('gives tokens from the pot but not from hourglasses, and returns leftover tokens as food once', () => {
  const guest = comeToPlay();
  guest.wait(5 * HOUR);
  guest.ask(GetHangUpRewards_HangUpSystem_C2S, {});
  expect(allOwned(guest)).toEqual([10, 10, 5, 15]);
  grant(guest.player, [item('hourglass', 5)]);
  guest.ask(UseProp_Bag_C2S, { code: item('hourglass')[1], num: 5 });
  expect(owned(guest, 'fuel')).toBe(10);

  exp(guest.player)[POINTS[Type.Daily]] = 1000;
  // Opens all boxes of the day at once.
  guest.ask(ReceieveDailyTaskBoxReward_Task_C2S, { id: 1 });
  expect(owned(guest, 'die')).toBe(10);

  for (const days of [7, 1, 7]) {
    guest.wait(days * DAY);
    handleSignIn(guest.player);
  }
  const paid = mailsOf(guest.player).filter(({ key }) => key === Mail.EMailTypeActivityExpiredItemReturn);
  const ended = (code: Code) =>
    paid.filter(({ propertys = [] }) => propertys[0] === calendarEntryOf(code)?.name).length;
  expect(allOwned(guest)).toEqual([0, 0, 0, 0]);
  expect(BOARDS.map(([code]) => ended(code))).toEqual([1, 1, 1, 1]);
});
