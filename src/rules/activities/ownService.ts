import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Somebody who has paid so much gets these things, and a service of his own. */
    [Code.UserNameRecharge]: {
      config: readonly EntityTriple[];
      /** From so many 元 on. */
      content: readonly [readonly [tier: number, asked: number]];
      data: { readonly amount: number; readonly targeted: readonly number[] };
    };
  }
}
