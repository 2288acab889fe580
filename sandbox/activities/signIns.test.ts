/*
 * Tests the sign-in activities on two levels. The table of cases feeds hand-made states to the
 * status rules and needs no player. The other tests let a simulated player sign in over many days
 * and check which activities run, how far they have come and which items arrive. Time moves only
 * through the player's wait, and each skip is followed by one sign-in, so the length of a skip
 * decides whether days are missed.
 */
import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { REWARD_STATUS } from '#define/Reward';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code, GetCommonReward_Activity_C2S } from '#proxy/ActivityProto';
import { ReadMail_Mail_C2S } from '#proxy/MailProto';
import {
  daysOf,
  findClaimableDay,
  type SignIn,
  type SignInCode,
  statusOfDay,
  tasksOfDay,
  VISIT_SIGN_INS,
} from '#rules/activities/signIns';
import { targetOf } from '#rules/activities/tasks';
import { amountOf } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { readTables } from '#sandbox/core/tables';
import { runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';
import { signInOf } from './signIns';

readTables();

const { AVAILABLE: available, RECEIVED: received, UNAVAILABLE: unavailable } = REWARD_STATUS;

/**
 * Creates the state of a sign-in activity on the given day. `takenDays` are the days whose rewards were claimed, and
 * `doneDays` are the days whose tasks are done.
 */
function createSignIn(
  code: SignInCode,
  day: number,
  takenDays: readonly number[],
  doneDays: readonly number[] = [],
): SignIn {
  // The position in this list plus one is the number of the day, which is how the taken days are
  // matched.
  const days = daysOf(code);
  const dayStates = days.map((row, i) => ({ code: row.code, targeted: takenDays.includes(i + 1) }));
  // Gives each task of a done day a progress equal to its target, so it counts as just finished.
  // Tasks of other days are left out altogether.
  const tasks = doneDays.flatMap((each) =>
    tasksOfDay(code, each).map((row) => ({ code: row.code, key: targetOf(row)[0] })),
  );
  return { code, days, day, tasks: [...dayStates, ...tasks] };
}

/**
 * One row of the table. `days` holds the expected statuses of the first three days only, even for
 * an activity that lasts longer.
 */
interface StatusCase {
  readonly what: string;
  readonly code: SignInCode;
  readonly day: number;
  readonly takenDays: readonly number[];
  readonly doneDays?: readonly number[];
  readonly days: readonly REWARD_STATUS[];
}

test.each<StatusCase>([
  {
    what: 'the first day',
    code: Code.SevenLoginDay,
    day: 1,
    takenDays: [],
    days: [available, unavailable, unavailable],
  },
  { what: 'a taken one', code: Code.SevenLoginDay, day: 1, takenDays: [1], days: [received, unavailable, unavailable] },
  { what: 'a missed day', code: Code.SevenLoginDay, day: 3, takenDays: [1], days: [received, available, available] },
  { what: 'a month', code: Code.DailySignIn, day: 30, takenDays: [1, 2], days: [received, received, available] },
  {
    what: 'no tasks done',
    code: Code.HalloweenSignIn,
    day: 3,
    takenDays: [],
    days: [unavailable, unavailable, unavailable],
  },
  {
    what: 'tasks of past days done',
    code: Code.HalloweenSignIn,
    day: 3,
    takenDays: [1],
    doneDays: [1, 2],
    days: [received, available, unavailable],
  },
  {
    what: 'tasks done before their day',
    code: Code.DoubleElevenSignIn,
    day: 1,
    takenDays: [],
    doneDays: [1, 2],
    days: [available, unavailable, unavailable],
  },
])('returns the status of each day: $what', ({ code, day, takenDays, doneDays, days }) => {
  const signIn = createSignIn(code, day, takenDays, doneDays);
  expect([1, 2, 3].map((each) => statusOfDay(signIn, each))).toEqual(days);
  // indexOf returns -1 if no day is available, so `first` becomes 0 and undefined is expected.
  // Otherwise it is the number of the earliest available day.
  const first = days.indexOf(available) + 1;
  expect(findClaimableDay(signIn)).toBe(first || undefined);
  // Days before the first and after the last must count as unavailable instead of failing, because
  // a request can name any number.
  expect([0, -1, 99].map((each) => statusOfDay(signIn, each))).toEqual([unavailable, unavailable, unavailable]);
});

/**
 * A player far enough in level and campaign for these tests, who has already signed in once when
 * the constructor ends.
 */
class SignInPlayer extends SimulatedPlayer {
  constructor() {
    super();
    raiseToLevel(this.player, 10);
    advanceToStage(this.player, 30);
    handleSignIn(this.player);
  }

  /**
   * Waits for all days at once and signs in only at the end. One call with three days therefore
   * means one further visit, while three calls with one day mean three.
   */
  skipDays(days = 1): void {
    this.wait(days * DAY);
    handleSignIn(this.player);
  }

  findSignIn(code: SignInCode): SignIn | undefined {
    const run = runOf(this.player, code);
    return run && signInOf(this.player, code, run);
  }

  /** Claims the reward of every available day, and tries to claim each reward a second time. */
  claimAll(): void {
    for (const code of VISIT_SIGN_INS) {
      const signIn = this.findSignIn(code);
      // Reads the sign-in again after each claim, because a claim can take several days at once.
      // The activity can also end with the last claim; findClaimableDay would then get no sign-in,
      // so this loop relies on the run still being found.
      for (let day = signIn && findClaimableDay(signIn); day; day = findClaimableDay(this.findSignIn(code)!)) {
        for (let i = 0; i < 2; i++) {
          try {
            this.ask(GetCommonReward_Activity_C2S, { code, jsonArgs: JSON.stringify({ day }) });
          } catch {
            // The second claim is refused.
          }
        }
      }
    }
  }
}

const [type, callCode] = item('call');

test('starts each sign-in activity after the previous one for a player who signs in every day, and pays each day once', () => {
  const player = new SignInPlayer();
  const before = amountOf(player.player, type, callCode);
  const runningCodes: string[] = [];
  for (let day = 1; day <= 46; day++) {
    // Recorded before the claims of the day, so an activity still counts on the day on which its
    // last reward is taken.
    runningCodes.push(
      [Code.SevenLoginDay, Code.NewSignIn, Code.DailySignIn].filter((code) => runOf(player.player, code)).join(),
    );
    player.claimAll();
    player.skipDays();
  }
  // Counts the days on which exactly this one activity was running. If two ran together, the
  // joined text would hold both codes and match neither. The expected 7 + 7 + 32 days add up to
  // the 46 days of the loop, so no day is without an activity.
  const days = (code: Code) => runningCodes.filter((codes) => codes === `${code}`).length;
  expect([days(Code.SevenLoginDay), days(Code.NewSignIn), days(Code.DailySignIn)]).toEqual([7, 7, 32]);
  // Number of items: ten from the first sign-in, five from the second, and four times five from the monthly one.
  expect(amountOf(player.player, type, callCode) - before).toBe(10 + 5 + 4 * 5);
});

test('lets a player continue after missed days, and sends unclaimed festival rewards by mail', () => {
  const player = new SignInPlayer();
  // Three days pass with a single sign-in at their end, so both activities move from day 1 to day
  // 2 and not to day 4.
  player.skipDays(3);
  expect([player.findSignIn(Code.SevenLoginDay)?.day, player.findSignIn(Code.DailyLogin)?.day]).toEqual([2, 2]);
  player.skipDays(30);
  // The long break also adds only one visit, and the run is still there after it.
  expect(player.findSignIn(Code.SevenLoginDay)?.day).toBe(3);
  const [, candy] = item('candy');
  const before = amountOf(player.player, type, candy);
  // The candy is counted around reading the mail, so the difference of 2 comes from the mail
  // alone.
  player.ask(ReadMail_Mail_C2S, {});
  expect(amountOf(player.player, type, candy) - before).toBe(2);
});

test('claims a day and all other open days with one tap', () => {
  const player = new SignInPlayer();
  // Three separate days with a sign-in each make four visits together with the first one. Claiming
  // day 2 must then take days 1 to 4 and leave the other three.
  for (let i = 0; i < 3; i++) player.skipDays();
  const code = Code.SevenLoginDay;
  const args = { code, jsonArgs: JSON.stringify({ day: 2 }) };
  player.ask(GetCommonReward_Activity_C2S, args);
  const taken = player.findSignIn(code)!.tasks.map(({ targeted }) => targeted);
  expect(taken).toEqual([true, true, true, true, false, false, false]);
});
