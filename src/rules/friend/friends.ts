import { VipLO } from '#config/tables/vip';
import { HOUR } from '#define/Time';

/** So many friends can a player have. */
export const friendLimit = (vipLevel = 0): number => VipLO.get(vipLevel)?.friendMaxNum ?? 0;

/** Hearts that a player may take from friends each day. */
export const DAILY_HEARTS = 10;

/** The item that stands for power. */
export const POWER_ITEM = 30000120;
/** Up to so many power come by themselves. Hearts and purchases go beyond. */
export const FULL_POWER = 5;
export const POWER_EVERY = HOUR;
/** So many more can be bought each day. */
export const DAILY_PURCHASES = 5;

/** As many as there were at a moment: when the last one came by itself, if it isn't full. */
export interface Power {
  readonly power: number;
  readonly dt: number;
}

export function powerAt({ power, dt }: Power, now: number): Power {
  const come = Math.max(0, Math.floor((now - dt) / POWER_EVERY));
  if (power + come >= FULL_POWER) return { power: Math.max(power, FULL_POWER), dt: now };
  return { power: power + come, dt: dt + come * POWER_EVERY };
}
