/*
 * Plays the three skill games through a real game server, from the start request to the reward,
 * with a clock that the tests move by hand. A helper puts a player into the week of the wanted
 * game and returns functions that send requests, read the activity's data and let time pass. The
 * tests then cover the daily limit, repeated requests, impossible results, and games that are
 * finished on a later day than they were started. A result only counts after a start request, and
 * for two of the games it depends on the seed which that request returns.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '#define/Time';
import {
  GetCommonActivityInfo_Activity_C2S as Ask,
  EActivityType_Activity_Enum as Code,
  DoCommonOperation_Activity_C2S as Operate,
} from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import {
  type GameCode,
  type GameData,
  type GameStart,
  gamePrizeOf,
  SKILL_GAMES,
  START_ARGUMENTS,
} from '#rules/activities/games';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { maxFruitScore } from '#rules/games/fruits';
import { amountOf } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { ActivityError } from '#sandbox/errors/activity';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { openAccount } from '#sandbox/features/login/login';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { GameServer } from '#sandbox/GameServer';
import { eliminationPlayers, playElimination } from '#test/harness/miniGamePlayers';
import { ProtocolClient } from '#test/harness/ProtocolClient';

const PLAYER_STAGE = 70;

/** Creates a player on a day of the week in which the game runs. */
function setUpGame(code: GameCode, day = 1) {
  // The games take turns, one week each, in the order of SKILL_GAMES. For the third game and day 6
  // this gives (7 * 2 + 6 - 1) = 19 days after the first Monday, at 1:00.
  const time = { now: FIRST_MONDAY + (7 * SKILL_GAMES.indexOf(code) + day - 1) * DAY + HOUR };
  // `time.now` counts seconds, but the server's clock has to return milliseconds. The clock reads
  // the shared `time` object, so `pass` can move it later.
  const server = new GameServer({ store: new MemoryStore(), clock: () => time.now * 1000, log: () => {} });
  const player = server.world.transact(() => {
    const player = openAccount(server.world, 1, 'ann');
    advanceToStage(player, PLAYER_STAGE);
    raiseToLevel(player, PLAYER_STAGE);
    return player;
  });
  const client = new ProtocolClient(server, player);
  server.world.transact(() => handleSignIn(player));
  const send = (args: object) =>
    client.ask(Operate, { code, jsonArgs: JSON.stringify(args) }) as { err?: number; info?: string };
  // A refused request has no `info`, so the result is then an empty object whose seed is
  // undefined.
  const begin = (): GameStart => JSON.parse(send(START_ARGUMENTS).info ?? '{}');
  const data = (): GameData => JSON.parse((client.ask(Ask, { code }) as { info: { info: string } }).info.info);
  const food = () => amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeGold);
  // The tick after the change lets the server act on the new time before the next request.
  const pass = (seconds: number) => {
    time.now += seconds;
    server.tick();
  };
  return { player, send, begin, data, food, pass };
}

/** Returns a game result worth about `points` points, in the format of the client, and the exact number of points. */
function createResult(code: GameCode, seed: string, points: number): [result: object, points: number] {
  // The server replays the taps of Elimination itself, so a plain number isn't accepted there and
  // the board has to be played with the right seed. The damage can differ from the wanted points,
  // which is why the exact number is returned too.
  if (code !== Code.Elimination) return [code === Code.HitWatermelon ? { score: points } : { grade: points }, points];
  const { taps, damage } = playElimination(seed, eliminationPlayers.skilled, points);
  return [{ taps }, damage];
}

test.each(SKILL_GAMES)(
  'allows three rounds of game %i a day, rewards each round once, and keeps the best result for the next run of the activity',
  (code) => {
    const { player, send, begin, data, pass } = setUpGame(code);
    const rows = rowsOf(code);
    const [points] = rows[0][1];
    let best = 0;
    for (let i = 0; i < 3; i++) {
      const { seed } = begin();
      // Starting again, as after a reload, returns the same game without using a try.
      expect(begin().seed).toBe(seed);
      const [result, provenPoints] = createResult(code, seed, points);
      best = Math.max(best, provenPoints);
      const prize = gamePrizeOf(rows, provenPoints, campaignState(player).sectionId);
      const owned = () => prize.map(([type, code]) => amountOf(player, type, code));
      // The amounts are read before the result is sent. Array elements are evaluated from left to
      // right, so `owned()` in the checks below runs after `send` and sees the reward. Comparing
      // with the same amounts after the repeated request proves that nothing was granted twice.
      const expectedAmounts = owned().map((num, index) => num + prize[index][2]);
      expect([send(result).err, owned()]).toEqual([undefined, expectedAmounts]);
      // The client repeats the request if the answer was lost.
      expect([send(result).err, owned()]).toEqual([undefined, expectedAmounts]);
      // Only a finished game uses a try: after the first round (i = 0) 2 of the 3 are left, after
      // the last round none.
      expect(data()).toEqual({ times: 2 - i, best });
    }
    // With no game in progress, a result is refused as not begun, unless it equals the last
    // accepted one.
    expect([send(START_ARGUMENTS).err, send({ score: 1 }).err]).toEqual([
      ActivityError.NoGameLeft,
      ActivityError.NotBegun,
    ]);
    expect(data()).toEqual({ times: 0, best });
    // Three games with a week each make a cycle of 21 days, so the same game is open again. The
    // tries are back, and the best result has survived the change of run.
    pass(21 * DAY);
    expect(data()).toEqual({ times: 3, best });
  },
);

// The arguments are functions of the seed because the highest possible score in HitWatermelon
// depends on it. The string '300' is refused although it looks valid, since only real integers
// pass.
test.each<[code: GameCode, what: string, args: (seed: string) => object]>([
  [Code.FairyFlying, 'more points than all notes give', () => ({ grade: 37_801 })],
  [Code.FairyFlying, 'a negative number', () => ({ grade: -1 })],
  [Code.FairyFlying, 'no number', () => ({ grade: '300' })],
  [Code.HitWatermelon, 'more points than the fruits can give', (seed) => ({ score: maxFruitScore(seed) + 10 })],
  [Code.HitWatermelon, 'half a point', () => ({ score: 0.5 })],
  [Code.Elimination, 'damage without taps', () => ({ score: 90_000 })],
  [Code.Elimination, 'too many taps', () => ({ taps: Array(21).fill(0) })],
  [Code.Elimination, 'taps outside the board', () => ({ taps: [99] })],
])('refuses an impossible result in game %i (%s), and lets the player continue', (code, _, args) => {
  const { send, begin, data } = setUpGame(code);
  const { seed } = begin();
  expect(send(args(seed)).err).toBe(ActivityError.ImpossibleScore);
  // A refused result leaves the game in progress, so starting again returns the same seed and no
  // try is lost.
  expect([begin().seed, data().times]).toEqual([seed, 3]);
});

test('rewards a game that was started while the activity was open, even if it is finished after midnight or after the end of the run', () => {
  const { send, begin, data, food, pass } = setUpGame(Code.FairyFlying, 6);
  begin();
  // The game began at 1:00 on day 6, so 23 hours later it is exactly midnight and day 7 begins.
  pass(DAY - HOUR);
  const before = food();
  expect(send({ grade: 16_000 }).err).toBeUndefined();
  // The game belongs to day 6, so finishing it doesn't reduce the three tries of day 7.
  expect([food() > before, data().times]).toEqual([true, 3]);
  begin();
  // This moves the clock to the exact end of the run. New games are refused from this moment on,
  // but the unfinished one can still be completed.
  pass(DAY);
  const foodBeforeLateGame = food();
  expect(send(START_ARGUMENTS).err).toBe(ActivityError.NotOpen);
  // These arguments equal those of the last accepted result. They still earn a reward, because a
  // result only counts as a repetition when no game is in progress.
  expect(send({ grade: 16_000 }).err).toBeUndefined();
  expect(food()).toBeGreaterThan(foodBeforeLateGame);
  pass(1);
  expect(send(START_ARGUMENTS).err).toBe(ActivityError.NotOpen);
});
