/*
 * Keeps the model in place for half a second, then hides it and plays the burst where the unit
 * stood.
 */
import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { CommonEffect } from '#rules/battle/effectOf';
import type { EffectManager } from '../effects/EffectManager';
import { BaseBattleExpressionDying } from './BaseBattleExpressionDying';

/** A crystal or a tower shakes, then bursts. */
export class BattleExpressionDying2 extends BaseBattleExpressionDying {
  constructor(model: Node, record: BattleEntityData, effects: EffectManager | null) {
    super(model, record, effects, 0.5);
  }

  protected override complete(): void {
    super.complete();
    // Starts 60 above the unit's initial position; a scale of 1 keeps the unit's own scale.
    this.addEffect(CommonEffect.Burst, CommonEffect.Burst, 60, 1);
  }
}
