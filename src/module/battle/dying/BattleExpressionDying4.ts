/*
 * Plays the soul effect on creation, while the body stays visible for most of its one second and
 * fades only at the end.
 */
import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { CommonEffect } from '#rules/battle/effectOf';
import type { EffectManager } from '../effects/EffectManager';
import { BaseBattleExpressionDying } from './BaseBattleExpressionDying';

/** Seconds in which the fallen character fades out. */
const FADE_TIME = 0.15;

/** A character falls, and its soul flies off. */
export class BattleExpressionDying4 extends BaseBattleExpressionDying {
  constructor(model: Node, record: BattleEntityData, effects: EffectManager | null) {
    super(model, record, effects, 1);
    this.addEffect(CommonEffect.Soul, record.model, 0, 0.8);
  }

  override update(dt: number): void {
    super.update(dt);
    // `super.update` has already reduced the time: 0.06 seconds left give 255 * 0.06 / 0.15 = 102.
    if (this.secondsLeft < FADE_TIME && !this.isCompleted) this.model.opacity = (255 * this.secondsLeft) / FADE_TIME;
  }
}
