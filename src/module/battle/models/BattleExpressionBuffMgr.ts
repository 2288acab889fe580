import { EffectLayerBtType } from '#rules/battle/nodes/bulletData';
import { DirectionType } from '#rules/tree/DirectionType';
import type { BaseEffect } from '../effects/BaseEffect';
import { BattleEffectPool } from '../effects/BattleEffectPool';
import { BattlePathUtils } from '../effects/BattlePathUtils';

/** Makes the marks of buffs: effects that last as long as nobody takes them away. */
export class BattleExpressionBuffMgr {
  static create(path: string, scale: number): BaseEffect {
    const effect = BattleEffectPool.Ins.get(BattlePathUtils.getSkillEffectPath(path));
    effect.play({
      path,
      animation: '',
      ...{ x: 0, y: 0, angle: 0, scale, flipX: false, flipY: false },
      layer: EffectLayerBtType.Top,
      speed: 1,
      life: Number.POSITIVE_INFINITY,
      direction: DirectionType.Front,
    });
    return effect;
  }
}
