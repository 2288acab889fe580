import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { activity } from '#sandbox/features/activity/activity';

/** Its pages show the player's own record, which belongs to the profile. */
activity({ code: Code.VipPrivilege, dataOf: () => ({}) });
