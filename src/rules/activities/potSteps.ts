import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Lets the pot fill for `seconds` longer, permanently. The steps are sold one after the other. */
export type PotExtension = readonly [key: number, goods: number, unused: 0, seconds: number];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.HangUpGain]: { content: readonly PotExtension[]; data: { readonly targeted: readonly number[] } };
  }
}
