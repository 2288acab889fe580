import { dayOf } from '#define/days';
import { DAILY_TIMES } from '#rules/friend/pets';
import type { Player } from '../../Player';
import { statePart } from '../../State';

const state = statePart('petTimes', () => ({ day: 0, ...DAILY_TIMES, buyTimes: 0 }));

/** How often the player can still do each thing today. */
export function timesOf(player: Player) {
  const times = state(player);
  const day = dayOf(player.now);
  if (times.day !== day) Object.assign(times, { day, ...DAILY_TIMES, buyTimes: 0 });
  return times;
}
