import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { registerActivity } from '#sandbox/features/activity/registerActivity';

/** This activity sends no data of its own, because its pages show the VIP data in the player's profile. */
registerActivity({ code: Code.VipPrivilege, dataOf: () => ({}) });
