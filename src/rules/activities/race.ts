import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** What a member has flown for his guild today. */
export interface Contribution {
  readonly name: string;
  readonly num: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** How far everybody has come, the rankings tell. */
    [Code.ResourceRanking]: { data: object };
    /** It names what drives the race, and takes it. */
    [Code.NationalExchange]: {
      config: readonly [coal: number];
      data: object;
    };
  }
}
