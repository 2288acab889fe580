import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { effectOf } from '#rules/battle/effectOf';
import type { EffectManager } from '../effects/EffectManager';

/** Shows how a dead unit disappears from the field. */
export abstract class BaseBattleExpressionDying {
  isCompleted = false;

  /** `secondsLeft`: time from the unit's death until it has disappeared. */
  constructor(
    protected readonly model: Node,
    private readonly record: BattleEntityData,
    private readonly effects: EffectManager | null,
    protected secondsLeft: number,
  ) {}

  /** Advances the animation by `dt` seconds of the fight. These seconds pass faster if the fight is played faster. */
  update(dt: number): void {
    if (this.isCompleted) return;
    this.secondsLeft -= dt;
    if (this.secondsLeft <= 0) this.complete();
  }

  protected complete(): void {
    this.model.opacity = 0;
    this.isCompleted = true;
  }

  /** Plays an effect at the unit's initial position. `scale` is multiplied by the scale of the unit. */
  protected addEffect(path: string, animation: string, height: number, scale: number): void {
    const { initPos, scale: unitScale, direction } = this.record;
    const options = { animation, x: initPos.x, y: initPos.y + height, scale: scale * unitScale, direction };
    this.effects?.addEffect(effectOf(path, options));
  }
}
