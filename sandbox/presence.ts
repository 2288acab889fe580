import { HOUR } from '#define/Time';
import { luckOf } from './origins';
import type { Player } from './Player';

const TURN = 2 * HOUR;
/** So many of the made players are there at a time. */
const SHARE = 0.3;

/** Whether somebody could answer now. Made players are online by turns. */
export const isOnline = (player: Player): boolean =>
  player.isMade
    ? luckOf(player.id, Math.floor(player.now / TURN), 'online').chance(SHARE)
    : player.client !== undefined;
