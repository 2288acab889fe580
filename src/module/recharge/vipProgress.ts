import { VipUpgradeLO } from '#config/tables/vip';
import { PlayerModule } from '../player/PlayerModule';

/** How far the player is on the way to the next VIP level. */
export interface VipProgress {
  readonly level: number;
  readonly exp: number;
  /** What the next level asks for in all; after the last one that one's. */
  readonly wanted: number;
  /** What is missing; nothing after the last level. */
  readonly left?: number;
}

export function vipProgress(): VipProgress {
  const { vipLevel: level, exp } = PlayerModule.Ins.playerVip;
  const next = VipUpgradeLO.get(level + 1)?.exp;
  const wanted = next ?? VipUpgradeLO.get(level)?.exp ?? 0;
  return { level, exp: Math.min(exp, wanted), wanted, left: next && next - exp };
}
