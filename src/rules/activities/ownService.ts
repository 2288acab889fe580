import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Items for players who have paid a certain sum. These players also get personal customer service. */
    [Code.UserNameRecharge]: {
      config: readonly EntityTriple[];
      /** `asked` is the required sum, in yuan. */
      content: readonly [readonly [tier: number, asked: number]];
      data: { readonly amount: number; readonly targeted: readonly number[] };
    };
  }
}
