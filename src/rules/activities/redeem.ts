import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Rewards of gift codes. The client doesn't read them. */
    [Code.Redeem]: { config: readonly (readonly [code: string, rewards: readonly EntityTriple[]])[]; data: object };
  }
}

/** Gift code that players get for following the official account. */
export const FOLLOWER_GIFT_CODE = 'GENZHEZOU';
