import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/**
 * Types of the data that client and server exchange, by activity code. Each activity adds its own types in the file
 * that contains its rules:
 * `declare module '#rules/activities/types' { interface ActivityTypes { [Code.DailyLogin]: { config: Day[]; … } } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: the activities fill it
export interface ActivityTypes {}

/** The player's progress in an activity. */
export interface ActivityData {
  readonly targeted?: unknown;
}

type TypesOf<C> = C extends keyof ActivityTypes ? ActivityTypes[C] : unknown;

/** Rows with which the server describes the activity. */
export type ConfigOf<C> = TypesOf<C> extends { config: infer V } ? V : readonly unknown[];
/** Additional settings that some activities have. */
export type ContentOf<C> = TypesOf<C> extends { content: infer V } ? V : unknown;
/** Additional content of the answer to an operation, besides rewards and costs. */
export type AnswerOf<C> = TypesOf<C> extends { answer: infer V } ? V : unknown;
/** The player's progress in the activity. */
export type DataOf<C> = TypesOf<C> extends { data: infer V } ? V : ActivityData;

/** The server's description of an activity. */
export interface ActivityInfo<C = Code> {
  /** In epoch seconds. */
  readonly startDt?: number;
  readonly endDt?: number;
  readonly config?: ConfigOf<C>;
  /** JSON text. */
  readonly content?: string;
}
