import { VipLO } from '#config/tables/vip';
import { HOUR } from '#define/Time';

/** Maximum number of friends at a VIP level. */
export const maxFriends = (vipLevel = 0): number => VipLO.get(vipLevel)?.friendMaxNum ?? 0;

/** Maximum number of hearts that a player can take from friends per day. */
export const MAX_DAILY_HEARTS = 10;

/** Code of the item that represents power. */
export const POWER_ITEM = 30000120;
/** Maximum power that recovers by itself. Hearts from friends and purchases can raise the power above this value. */
export const MAX_RECOVERED_POWER = 5;
export const POWER_RECOVERY_TIME = HOUR;
/** Maximum number of power purchases per day. */
export const MAX_DAILY_PURCHASES = 5;

/** Amount of power at the time `dt`. While power recovers, `dt` is the time of the last recovery. */
export interface Power {
  readonly power: number;
  readonly dt: number;
}

export function getPowerAt({ power, dt }: Power, now: number): Power {
  const recoveredPower = Math.max(0, Math.floor((now - dt) / POWER_RECOVERY_TIME));
  if (power + recoveredPower >= MAX_RECOVERED_POWER) return { power: Math.max(power, MAX_RECOVERED_POWER), dt: now };
  return { power: power + recoveredPower, dt: dt + recoveredPower * POWER_RECOVERY_TIME };
}
