import type { CLIENT_TYPE } from '#define/Client';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Vouchers (代金券) are sold while this activity runs, but only to players with this type of client. */
    [Code.Vouchers]: { config: readonly [client: CLIENT_TYPE]; data: object };
  }
}
