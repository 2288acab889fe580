import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** 元 that a player has paid by then. */
export const ASKED = 100;

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Somebody who has paid so much gets these things, and a service of his own. */
    [Code.UserNameRecharge]: {
      config: readonly EntityTriple[];
      data: { readonly amount: number; readonly targeted: readonly number[] };
    };
  }
}
