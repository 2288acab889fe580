import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { registerActivity } from '#sandbox/features/activity/registerActivity';

/** No data: the pages show the VIP record, which is part of the player's profile. */
registerActivity({ code: Code.VipPrivilege, dataOf: () => ({}) });
