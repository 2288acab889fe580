import type { ActivityTaskLO } from '#config/tables/activity';
import { isTaskDone } from '#config/taskRules';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { targetOf, tasksOf } from './tasks';

/** Sign-ins that only count days on which the player signs in. */
export const VISIT_SIGN_INS = [Code.SevenLoginDay, Code.NewSignIn, Code.DailySignIn, Code.DailyLogin] as const;
/** Sign-ins that count every calendar day. Their days have tasks. */
export const TASK_SIGN_INS = [Code.HalloweenSignIn, Code.DoubleElevenSignIn] as const;
export const SIGN_INS = [...VISIT_SIGN_INS, ...TASK_SIGN_INS] as const;
export type SignInCode = (typeof SIGN_INS)[number];
export type TaskSignInCode = (typeof TASK_SIGN_INS)[number];

interface TaskState {
  readonly code: number;
  /** Number of times that the task was done. Days have no such number. */
  readonly key?: number;
  /** Whether the reward has been claimed. */
  readonly targeted?: boolean;
}

/** The player's progress in a sign-in. */
export interface SignInData {
  /** State of all days and their tasks. */
  readonly tasks: readonly TaskState[];
  /**
   * `day` is the number of sign-in days that have started. If `extra` is missing, every calendar day since the start
   * counts as a sign-in day.
   */
  readonly extra?: { readonly day: number };
}

/** Current state of a sign-in. */
export interface SignIn {
  readonly code: SignInCode;
  /** All days with their rewards. */
  readonly days: readonly ActivityTaskLO[];
  /** Number of sign-in days that have started. */
  readonly day: number;
  readonly tasks: SignInData['tasks'];
}

declare module '#rules/activities/types' {
  interface ActivityTypes
    extends Record<Exclude<SignInCode, Code.DailySignIn>, { config: SignInConfig; data: SignInData }> {
    /** Sign-in for a month. Its config contains the codes of the days and a help text. */
    [Code.DailySignIn]: { config: readonly [days: Days, help: readonly string[]]; data: SignInData };
  }
}
type Days = readonly (readonly [code: number])[];
type SignInConfig = readonly [text: string, days: Days];

/**
 * Highest position that a sign-in day can have in the activity's task list. The tasks to do on these days have higher
 * positions.
 */
const LAST_DAY_POSITION = 40;

/** Returns the number of days in a sign-in. */
export const getSignInLength = (code: SignInCode): number => (code === Code.DailySignIn ? 30 : 7);

const positionOf = ({ code }: ActivityTaskLO): number => code % 100;

/** Returns the days of a sign-in with their rewards. */
export const daysOf = (code: SignInCode): ActivityTaskLO[] =>
  tasksOf(code).filter((row) => positionOf(row) <= getSignInLength(code));

/** Returns the position of a day's task. `task` is its number on that day, starting at 1. */
export const getTaskPosition = (day: number, task: number): number => LAST_DAY_POSITION + 5 * (day - 1) + task;

/** Returns the tasks that must be done before a day's reward can be claimed. */
export const tasksOfDay = (code: SignInCode, day: number): ActivityTaskLO[] =>
  tasksOf(code).filter(
    (row) => positionOf(row) > getTaskPosition(day, 0) && positionOf(row) <= getTaskPosition(day, 5),
  );

export const findTaskState = ({ tasks }: Pick<SignIn, 'tasks'>, { code }: ActivityTaskLO): TaskState | undefined =>
  tasks.find((task) => task.code === code);

const isDone = (signIn: SignIn, task: ActivityTaskLO): boolean =>
  isTaskDone(targetOf(task), findTaskState(signIn, task)?.key ?? 0);

/** State used for a day that the server didn't send. The reward of such a day counts as claimed. */
const MISSING_STATE = { targeted: true };

/** Returns the status of a sign-in day. Client and server both use it. Rewards of missed days can be claimed later. */
export function statusOfDay(signIn: SignIn, day: number): REWARD_STATUS {
  const row = signIn.days[day - 1];
  if (!row || day > signIn.day) return REWARD_STATUS.UNAVAILABLE;
  const { targeted } = findTaskState(signIn, row) ?? MISSING_STATE;
  if (targeted) return REWARD_STATUS.RECEIVED;
  const isReached = tasksOfDay(signIn.code, day).every((task) => isDone(signIn, task));
  return isReached ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.UNAVAILABLE;
}

/** Returns the first day whose reward can be claimed, if any. */
export const findClaimableDay = (signIn: SignIn): number | undefined =>
  signIn.days.map((_, i) => i + 1).find((day) => statusOfDay(signIn, day) === REWARD_STATUS.AVAILABLE);
