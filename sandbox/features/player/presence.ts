import { MINUTE } from '#define/Time';
import type { Player } from '../../Player';
import { statePart } from '../../State';
import { onVisit } from '../../visits';
import { onCard } from './card';

/** So long is a made player online at a time. */
const TURN = 30 * MINUTE;
/** He comes every so many turns: some play all day, some look in every other day. */
const RHYTHMS = [2, 3, 4, 8, 96];

const state = statePart('presence', (player) => ({ leftDt: player.now }));

onVisit('leaving', (player) => {
  state(player).leftDt = player.now;
});

/** When the player went offline; 0 while he is here. Made players are online by turns. */
export function offlineTime(player: Player): number {
  if (!player.isMade) return player.client ? 0 : state(player).leftDt;
  const { turn, missed } = turnsOf(player);
  return missed && (turn - missed + 1) * TURN;
}

export const isOnline = (player: Player): boolean => offlineTime(player) === 0;

/** When made players come and go next. */
export const nextTurn = (now: number): number => (Math.floor(now / TURN) + 1) * TURN;

/** When a made player is online next: now, if he is here. */
export function nextVisit(player: Player): number {
  const { turn, rhythm, missed } = turnsOf(player);
  return missed ? (turn + rhythm - missed) * TURN : player.now;
}

/** The present turn, and how many a made player has missed. */
function turnsOf({ id, now }: Player) {
  const turn = Math.floor(now / TURN);
  const rhythm = RHYTHMS[id % RHYTHMS.length];
  return { turn, rhythm, missed: (turn + id) % rhythm };
}

onCard((player) => ({ offlineTime: offlineTime(player), serverId: player.world.accounts.serverOf(player.id) }));
