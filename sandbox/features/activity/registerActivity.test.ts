/*
 * Runs a whole game server on an in-memory store, with a clock that the tests move by hand. The
 * first test wraps the `state` and `settle` functions of the registered activities to record when
 * runs begin and are settled. The second sends claims through a client and checks the refusals,
 * the payment and the mail for unclaimed rewards. Each test builds its own world, but the
 * registered activities are shared, so the first test has to restore them.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '#define/Time';
import { GetCommonReward_Activity_C2S as Claim, EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { NewMailP_Mail_S2C as NewMail } from '#proxy/MailProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { toTaskCode } from '#rules/activities/tasks';
import { countProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { ActivityError } from '#sandbox/errors/activity';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { openAccount } from '../login/login';
import { raiseToLevel } from '../player/toPlayerInfo';
import { type Activity, activities, findActivity } from './registerActivity';
import { runOf } from './runs';

function setUpWorld() {
  const time = { now: FIRST_MONDAY + HOUR };
  const log: string[] = [];
  const server = new GameServer({
    store: new MemoryStore(),
    // `time.now` counts epoch seconds, while the clock returns milliseconds. It is read on each
    // call, so changing `time.now` moves the server's time.
    clock: () => time.now * 1000,
    log: (line) => void log.push(line),
  });
  const join = (name: string, level = 30): Player =>
    server.world.transact(() => {
      const player = openAccount(server.world, 1, name);
      advanceToStage(player, level);
      raiseToLevel(player, level);
      return player;
    });
  return { time, log, server, join };
}

test('starts and settles each run of an activity exactly once, however rarely the player signs in during six weeks', () => {
  const { time, log, server, join } = setUpWorld();
  const signInIntervals = { daily: 1, seldom: 5, last: 42 };
  const runTimes = new Map<string, { begun: number[]; settled: number[] }>();
  const runTimesOf = (player: Player, { code }: Activity) => {
    const name = `${player.id} ${code}`;
    if (!runTimes.has(name)) runTimes.set(name, { begun: [], settled: [] });
    return runTimes.get(name)!;
  };
  // The copies keep the original functions, because the loop below overwrites them on the
  // registered objects themselves.
  const originals = [...activities()].map((activity) => [activity, { ...activity }] as const);
  for (const [activity, { state, settle }] of originals) {
    Object.assign(activity, {
      state: (player: Player) => {
        runTimesOf(player, activity).begun.push(player.now);
        return state?.(player) ?? {};
      },
      settle: (player: Player, run: { startDt: number }) => {
        // Records the start of the run instead of the current time, so that a run settled twice
        // shows up as a duplicate.
        runTimesOf(player, activity).settled.push(run.startDt);
        return settle?.(player, run as never) ?? [];
      },
    });
  }
  const players = Object.entries(signInIntervals).map(([name, intervalDays]) => ({
    player: join(name),
    every: intervalDays,
  }));
  for (let day = 0; day <= 42; day++) {
    for (const { player, every: intervalDays } of players) {
      // With an interval of 5, the player signs in on days 0, 5, 10 and so on up to 40; with 42,
      // just on the first and last day.
      if (day % intervalDays) continue;
      const session = new ProtocolClient(server, player);
      server.world.transact(() => handleSignIn(player));
      session.disconnect();
    }
    time.now += DAY;
    server.tick();
  }
  // The undefined values come first, because a copy has no key for a function that the activity
  // lacked, and the wrapper would otherwise stay in place.
  for (const [activity, original] of originals)
    Object.assign(activity, { settle: undefined, state: undefined }, original);

  for (const { player, every: intervalDays } of players) {
    for (const activity of activities()) {
      const { begun, settled } = runTimes.get(`${player.id} ${activity.code}`) ?? { begun: [], settled: [] };
      const runningCount = runOf(player, activity.code) ? 1 : 0;
      const name = `${activity.line.name}, every ${intervalDays} days`;
      expect(new Set(settled).size, name).toBe(settled.length);
      // A run that is still going has begun but isn't settled yet, so it is subtracted.
      expect(settled.length, name).toBe(begun.length - runningCount);
    }
  }
  const begunBy = (player: Player, code: Code) => runTimes.get(`${player.id} ${code}`)?.begun.length ?? 0;
  const [daily] = players;
  expect(
    [Code.FlashCapsuleHigh, Code.FlashCapsuleHigh7010, Code.OfferTask].map((code) => begunBy(daily.player, code)),
  ).toEqual(
    // The first festival starts again on the seventh Monday.
    [3, 2, 2],
  );
  // Errors thrown while a run ends or its rewards are mailed are logged, not passed on, so an
  // empty log is what shows that none occurred.
  expect(log).toEqual([]);
});

test('sends unclaimed rewards by mail, and refuses invalid claims with different errors', () => {
  const { time, server, join } = setUpWorld();
  const signIn = (player: Player) => {
    const session = new ProtocolClient(server, player);
    server.world.transact(() => handleSignIn(player));
    return session;
  };
  const [ann, newcomer] = [join('ann'), join('newcomer', 1)].map(signIn);
  // Sends the arguments as raw text, so that broken JSON can be tested too. The result is
  // undefined if the claim succeeds.
  const claim = (client: ProtocolClient, code: Code, jsonArgs?: string) =>
    (client.ask(Claim, { code, jsonArgs }) as { err?: number }).err;
  const task = toTaskCode(Code.MonthCommonTask, 1);
  const id = JSON.stringify({ id: task });
  // The run is checked before the arguments, and the arguments before the claim itself. So
  // `Locked` and `NotOpen` need a valid id to prove nothing else, and `NotReached` has to be
  // tested before any progress is counted.
  const cases: [who: ProtocolClient, code: Code, args: string | undefined, err: number | undefined][] = [
    [newcomer, Code.MonthCommonTask, id, ActivityError.Locked],
    [ann, Code.OfferTask, id, ActivityError.NotOpen],
    [ann, Code.MonthCommonTask, id, ActivityError.NotReached],
    [ann, Code.MonthCommonTask, '{"id":', ActivityError.Damaged],
    [ann, Code.MonthCommonTask, 'null', ActivityError.Damaged],
    [ann, Code.MonthCommonTask, '{"id":7}', ActivityError.NoSuchEntry],
  ];
  for (const [client, code, args, err] of cases) expect(claim(client, code, args), `${code} ${args}`).toBe(err);
  server.world.transact(() => countProgress(ann.player, TaskSubType.ReceiveHangUpRewardTimes, 9));
  expect([claim(ann, Code.MonthCommonTask, id), claim(ann, Code.MonthCommonTask, id)]).toEqual([
    undefined,
    ActivityError.Taken,
  ]);

  // Completes another task without claiming it, so that something is left to be mailed when the
  // run ends.
  server.world.transact(() => countProgress(ann.player, TaskSubType.HangUpBoss, 9));
  ann.disconnect();
  time.now += 29 * DAY;
  const mailThemes = signIn(ann.player)
    .receivedPushes(NewMail)
    .map(({ mail }) => mail?.theme);
  // The activity's name is the theme of the general reward mail, which is used for activities
  // without a mail type of their own.
  expect(mailThemes).toContain(findActivity(Code.MonthCommonTask)!.line.name);
});
