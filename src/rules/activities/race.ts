import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Distance that a guild member has flown today. */
export interface Contribution {
  readonly name: string;
  readonly num: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** The airship race. It has no data of its own, because the distances are in the rankings. */
    [Code.ResourceRanking]: { data: object };
    /** Activity that defines the coal item and handles its use. Coal drives the airships in the race. */
    [Code.NationalExchange]: {
      config: readonly [coal: number];
      data: object;
    };
  }
}
