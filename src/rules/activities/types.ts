import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/**
 * What client and server tell one another of each activity, by its code. An activity adds its own, in the file that has the
 * rules both sides go by:
 *
 *     declare module '#rules/activities/types' {
 *       interface ActivityTypes {
 *         [Code.DailyLogin]: { config: Day[]; data: { day: number; taken: number[] } };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the activities fill it
export interface ActivityTypes {}

/** How far a player is in an activity. */
export interface ActivityData {
  readonly targeted?: unknown;
}

type TypesOf<C> = C extends keyof ActivityTypes ? ActivityTypes[C] : unknown;

/** The rows that the server describes the activity with. */
export type ConfigOf<C> = TypesOf<C> extends { config: infer V } ? V : readonly unknown[];
/** What some describe beside them. */
export type ContentOf<C> = TypesOf<C> extends { content: infer V } ? V : unknown;
/** What the answer to an operation tells, beside what the player gets and pays. */
export type AnswerOf<C> = TypesOf<C> extends { answer: infer V } ? V : unknown;
/** What the player has done in it. */
export type DataOf<C> = TypesOf<C> extends { data: infer V } ? V : ActivityData;

/** How the server describes an activity. */
export interface ActivityInfo<C = Code> {
  /** Epoch seconds. */
  readonly startDt?: number;
  readonly endDt?: number;
  readonly config?: ConfigOf<C>;
  /** JSON. */
  readonly content?: string;
}
