import { VipUpgradeLO } from './tables/vip';

/** The level that so much privilege experience leads to. */
export function vipLevelAt(exp: number): number {
  let level = 0;
  while ((VipUpgradeLO.get(level + 1)?.exp ?? Number.POSITIVE_INFINITY) <= exp) level++;
  return level;
}
