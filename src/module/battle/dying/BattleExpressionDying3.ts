import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { EffectManager } from '../effects/EffectManager';
import { BaseBattleExpressionDying } from './BaseBattleExpressionDying';

const FADE_TIME = 0.6;
/** Distance by which the spirit rises. */
const RISE_DISTANCE = 40;

/** A spirit rises and fades out, as it has no body that could fall. */
export class BattleExpressionDying3 extends BaseBattleExpressionDying {
  private readonly startY: number;

  constructor(model: Node, record: BattleEntityData, effects: EffectManager | null) {
    super(model, record, effects, FADE_TIME);
    this.startY = model.y;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isCompleted) return;
    const remainingRatio = this.secondsLeft / FADE_TIME;
    this.model.opacity = 255 * remainingRatio;
    this.model.y = this.startY + RISE_DISTANCE * (1 - remainingRatio);
  }
}
