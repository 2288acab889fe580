import type { ActivityTaskLO } from '#config/tables/activity';
import { isTaskDone } from '#config/taskRules';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { targetOf, tasksOf } from './tasks';

/** Those that count the days on which a player comes, and those whose days come one after the other, with tasks. */
export const VISIT_SIGN_INS = [Code.SevenLoginDay, Code.NewSignIn, Code.DailySignIn, Code.DailyLogin] as const;
export const TASK_SIGN_INS = [Code.HalloweenSignIn, Code.DoubleElevenSignIn] as const;
export const SIGN_INS = [...VISIT_SIGN_INS, ...TASK_SIGN_INS] as const;
export type SignInCode = (typeof SIGN_INS)[number];
export type TaskSignInCode = (typeof TASK_SIGN_INS)[number];

interface TaskState {
  readonly code: number;
  /** How often it was done; nothing for days. */
  readonly key?: number;
  /** Its reward has been taken. */
  readonly targeted?: boolean;
}

/** How far a player is in a sign-in. */
export interface SignInData {
  /** All of its days, and what is to be done on them. */
  readonly tasks: readonly TaskState[];
  /** So many of its days are there already, in some only those on which he has come. Without it all count since the start. */
  readonly extra?: { readonly day: number };
}

/** A sign-in as it stands at a moment. */
export interface SignIn {
  readonly code: SignInCode;
  /** All of its days, each with its reward. */
  readonly days: readonly ActivityTaskLO[];
  /** So many of them are there already. */
  readonly day: number;
  readonly tasks: SignInData['tasks'];
}

declare module '#rules/activities/types' {
  interface ActivityTypes
    extends Record<Exclude<SignInCode, Code.DailySignIn>, { config: SignInConfig; data: SignInData }> {
    /** The second entry is what its help says. */
    [Code.DailySignIn]: { config: readonly [days: Days, help: readonly string[]]; data: SignInData };
  }
}
type Days = readonly (readonly [code: number])[];
/** The second entry has the codes of its days. */
type SignInConfig = readonly [text: string, days: Days];

/** Tasks of days have the day before their place, from here on. */
const FIRST_TASK = 40;

/** How many days a sign-in has. */
export const lengthOf = (code: SignInCode): number => (code === Code.DailySignIn ? 30 : 7);

const placeOf = ({ code }: ActivityTaskLO): number => code % 100;

/** The days of a sign-in, each with its reward. */
export const daysOf = (code: SignInCode): ActivityTaskLO[] =>
  tasksOf(code).filter((row) => placeOf(row) <= lengthOf(code));

/** The place of a task of a day, from 1 on. */
export const placeOnDay = (day: number, task: number): number => FIRST_TASK + 5 * (day - 1) + task;

/** What is to be done on a day before its reward can be taken. */
export const tasksOfDay = (code: SignInCode, day: number): ActivityTaskLO[] =>
  tasksOf(code).filter((row) => placeOf(row) > placeOnDay(day, 0) && placeOf(row) <= placeOnDay(day, 5));

export const findState = ({ tasks }: Pick<SignIn, 'tasks'>, { code }: ActivityTaskLO): TaskState | undefined =>
  tasks.find((task) => task.code === code);

const isDone = (signIn: SignIn, task: ActivityTaskLO): boolean =>
  isTaskDone(targetOf(task), findState(signIn, task)?.key ?? 0);

/** A day that the server doesn't tell of brings nothing any more. */
const UNTOLD = { targeted: true };

/** How a day of a sign-in stands. The one rule for all of them, on both sides: a missed day can be taken later. */
export function statusOfDay(signIn: SignIn, day: number): REWARD_STATUS {
  const row = signIn.days[day - 1];
  if (!row || day > signIn.day) return REWARD_STATUS.UNAVAILABLE;
  const { targeted } = findState(signIn, row) ?? UNTOLD;
  if (targeted) return REWARD_STATUS.RECEIVED;
  const isReached = tasksOfDay(signIn.code, day).every((task) => isDone(signIn, task));
  return isReached ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.UNAVAILABLE;
}

/** The first day whose reward waits; nothing when none does. */
export const findClaimable = (signIn: SignIn): number | undefined =>
  signIn.days.map((_, i) => i + 1).find((day) => statusOfDay(signIn, day) === REWARD_STATUS.AVAILABLE);
