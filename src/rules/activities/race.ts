import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Distance that a guild member has flown today. */
export interface Contribution {
  readonly name: string;
  readonly num: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** The race itself. The distances are in the rankings. */
    [Code.ResourceRanking]: { data: object };
    /** Defines the coal item that drives the race, and consumes it. */
    [Code.NationalExchange]: {
      config: readonly [coal: number];
      data: object;
    };
  }
}
