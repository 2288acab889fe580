import type { CLIENT_TYPE } from '#define/Client';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** While it runs, 代金券 are sold to players with that client. */
    [Code.Vouchers]: { config: readonly [client: CLIENT_TYPE]; data: object };
  }
}
