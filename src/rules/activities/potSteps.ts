import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/**
 * Permanent upgrade that lets idle rewards accumulate for `seconds` longer. The upgrades are sold one after the other.
 */
export type PotExtension = readonly [key: number, goods: number, unused: 0, seconds: number];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.HangUpGain]: { content: readonly PotExtension[]; data: { readonly targeted: readonly number[] } };
  }
}
