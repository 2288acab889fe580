import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { progressOf } from '../../deeds';
import type { Player } from '../../Player';

/** All that a player has ever paid, in 元. */
export const paidBy = (player: Player): number => progressOf(player, {}, Deed.RechargeMoney, []);
