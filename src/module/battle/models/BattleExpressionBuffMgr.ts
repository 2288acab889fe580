import { PLAIN_EFFECT } from '#rules/battle/IBattleBridge';
import type { BaseEffect } from '../effects/BaseEffect';
import { BattleEffectPool } from '../effects/BattleEffectPool';
import { BattlePathUtils } from '../effects/BattlePathUtils';

/** Makes the marks of buffs: effects that last as long as nobody takes them away. */
export class BattleExpressionBuffMgr {
  static create(path: string, scale: number): BaseEffect {
    const effect = BattleEffectPool.Ins.get(BattlePathUtils.getSkillEffectPath(path));
    effect.play({ ...PLAIN_EFFECT, path, scale, life: Number.POSITIVE_INFINITY });
    return effect;
  }
}
