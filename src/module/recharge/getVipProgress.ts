import { VipUpgradeLO } from '#config/tables/vip';
import { PlayerModule } from '../player/PlayerModule';

/** Progress towards the next VIP level. */
export interface VipProgress {
  readonly level: number;
  readonly exp: number;
  /** Total experience that the next level requires. At the last level, the experience that this level required. */
  readonly requiredExp: number;
  /** Experience missing for the next level; undefined at the last one. */
  readonly missingExp?: number;
}

export function getVipProgress(): VipProgress {
  const { vipLevel: level, exp } = PlayerModule.Ins.playerVip;
  const nextLevelExp = VipUpgradeLO.get(level + 1)?.exp;
  const requiredExp = nextLevelExp ?? VipUpgradeLO.get(level)?.exp ?? 0;
  return {
    level,
    exp: Math.min(exp, requiredExp),
    requiredExp,
    missingExp: nextLevelExp && nextLevelExp - exp,
  };
}
