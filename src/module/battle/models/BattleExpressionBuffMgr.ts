import type { BuffResLO } from '#config/tables/skill';
import { BuffEffectPosition } from '#define/Buff';
import { effectOf } from '#rules/battle/effectOf';
import type { BaseEffect } from '../effects/BaseEffect';
import { BattleEffectPool } from '../effects/BattleEffectPool';
import { BattlePathUtils } from '../effects/BattlePathUtils';

/** Vertical offset that keeps marks at the head below the life bar. */
const HEAD_EFFECT_OFFSET = -22;

/** Creates effects that mark the buffs of a unit. Each effect lasts until it is removed. */
export class BattleExpressionBuffMgr {
  static create({ modelId, effectPosition }: BuffResLO, scale: number): BaseEffect {
    const y = effectPosition === BuffEffectPosition.Head ? HEAD_EFFECT_OFFSET * scale : 0;
    const effect = BattleEffectPool.Ins.get(BattlePathUtils.getSkillEffectPath(modelId));
    effect.play(effectOf(modelId, { y, scale, duration: Number.POSITIVE_INFINITY }));
    return effect;
  }
}
