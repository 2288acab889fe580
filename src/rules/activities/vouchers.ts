import type { CLIENT_TYPE } from '#define/Client';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

declare module '#rules/activities/types' {
  interface ActivityTypes {
    /** Activity during which vouchers are sold. Only players with the type of client in `config` can buy them. */
    [Code.Vouchers]: { config: readonly [client: CLIENT_TYPE]; data: object };
  }
}
