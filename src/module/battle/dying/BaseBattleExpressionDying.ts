import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { effectOf } from '#rules/battle/effectOf';
import type { EffectManager } from '../effects/EffectManager';

/** How a fallen fighter leaves the field. */
export abstract class BaseBattleExpressionDying {
  isCompleted = false;

  /** `seconds` after its death nothing is left of the unit. */
  constructor(
    protected readonly model: Node,
    private readonly record: BattleEntityData,
    private readonly effects: EffectManager | null,
    protected seconds: number,
  ) {}

  /** Seconds of the fight pass. */
  update(dt: number): void {
    if (this.isCompleted) return;
    this.seconds -= dt;
    if (this.seconds <= 0) this.complete();
  }

  protected complete(): void {
    this.model.opacity = 0;
    this.isCompleted = true;
  }

  /** Plays where the unit had its place; `scale` is that of a unit of usual size. */
  protected addEffect(path: string, animation: string, height: number, scale: number): void {
    const { initPos, scale: size, direction } = this.record;
    const look = { animation, x: initPos.x, y: initPos.y + height, scale: scale * size, direction };
    this.effects?.addEffect(effectOf(path, look));
  }
}
