import { HOUR } from '#define/Time';
import { luckOf } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { onVisit } from '#sandbox/core/visits';

const TURN = 2 * HOUR;
/** So many of the made players are there at a time. */
const SHARE = 0.3;

const turnOf = (now: number): number => Math.floor(now / TURN);
const isThere = (madeId: number, turn: number): boolean => luckOf(madeId, turn, 'online').chance(SHARE);

/** Whether somebody could answer now. Made players are online by turns. */
export const isOnline = (player: Player): boolean =>
  player.isMade ? isThere(player.id, turnOf(player.now)) : player.client !== undefined;

const state = statePart('presence', (player) => ({ leftDt: player.now }));

onVisit('leaving', (player) => {
  state(player).leftDt = player.now;
});

/** When somebody went offline; 0 while he is here. */
export function offlineTime(player: Player): number {
  if (isOnline(player)) return 0;
  if (!player.isMade) return state(player).leftDt;
  let turn = turnOf(player.now);
  while (!isThere(player.id, turn - 1)) turn--;
  return turn * TURN;
}

/** When made players come and go next. */
export const nextTurn = (now: number): number => (turnOf(now) + 1) * TURN;

/** When a made player is online next: now, if he is here. */
export function nextVisit(player: Player): number {
  let { now } = player;
  while (!isThere(player.id, turnOf(now))) now = nextTurn(now);
  return now;
}
