import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Lets the pot fill for `seconds` longer, permanently. The steps are sold one after the other. */
export type PotStep = readonly [key: number, goods: number, unused: 0, seconds: number];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.HangUpGain]: { content: readonly PotStep[]; data: { readonly targeted: readonly number[] } };
  }
}
