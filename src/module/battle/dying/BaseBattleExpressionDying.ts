import type { EffectManager } from '../effects/EffectManager';
import type { BattleEntityModel } from '../models/BattleEntityModel';

/** How a fallen fighter leaves the field. */
export abstract class BaseBattleExpressionDying {
  isCompleted = false;

  constructor(
    protected readonly model: BattleEntityModel,
    protected readonly effects: EffectManager | null,
  ) {}

  /** Seconds of the fight pass. */
  abstract update(dt: number): void;

  /** What is left of the unit is gone. */
  protected complete(): void {
    this.model.node.opacity = 0;
    this.isCompleted = true;
  }
}
