import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { EffectManager } from '../effects/EffectManager';
import { BaseBattleExpressionDying } from './BaseBattleExpressionDying';

const FADING = 0.6;
/** Distance by which the spirit rises. */
const RISE = 40;

/** A spirit rises and fades out, as it has no body that could fall. */
export class BattleExpressionDying3 extends BaseBattleExpressionDying {
  private readonly ground: number;

  constructor(model: Node, record: BattleEntityData, effects: EffectManager | null) {
    super(model, record, effects, FADING);
    this.ground = model.y;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isCompleted) return;
    const left = this.seconds / FADING;
    this.model.opacity = 255 * left;
    this.model.y = this.ground + RISE * (1 - left);
  }
}
