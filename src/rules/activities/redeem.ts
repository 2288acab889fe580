import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** What gift codes bring. No client reads that. */
    [Code.Redeem]: { config: readonly (readonly [code: string, rewards: readonly EntityTriple[]])[]; data: object };
  }
}

/** The gift code with which the official account greets whoever follows it. */
export const FOLLOW_CODE = 'GENZHEZOU';
