import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { progressOf } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';

/** Total amount that the player has ever paid, in yuan. */
export const totalPaidBy = (player: Player): number => progressOf(player, {}, TaskSubType.RechargeMoney, []);
