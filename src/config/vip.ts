import { VipUpgradeLO } from './tables/vip';

/** Returns the VIP level for an amount of privilege experience. */
export function vipLevelAt(exp: number): number {
  let level = 0;
  while ((VipUpgradeLO.get(level + 1)?.exp ?? Number.POSITIVE_INFINITY) <= exp) level++;
  return level;
}
