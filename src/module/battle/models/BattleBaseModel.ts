import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { EffectManager } from '../effects/EffectManager';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleBaseModel: BattleBaseModel;
  }
}

/** Model that shows a unit on the scene. This base class shows nothing. */
@RefClass
export class BattleBaseModel extends BaseComponent {
  private record: BattleEntityData | undefined;

  /** Whether the unit's dying animation has ended. */
  get isExpressionCompleted(): boolean {
    return true;
  }

  getData(): BattleEntityData | undefined {
    return this.record;
  }

  /** Sets the unit's record, and redraws the parts that its `updateFlag` marks as changed. */
  setData(record: BattleEntityData): void {
    const isNewUnit = record !== this.record;
    this.record = record;
    this.node.setPosition(record.pos.x, record.pos.y);
    this.redraw(record, isNewUnit);
    record.updateFlag = 0;
  }

  /** Adds the elements above the unit, such as its life bar, to the given layer. */
  initWithUILayer(_layer: Node): void {}

  /** Advances the animations by seconds of the fight. These seconds pass faster if the fight is played faster. */
  advance(_seconds: number): void {}

  playAction(_action: string): void {}

  setMoveSpeed(_speed: number): void {}

  /** Freezes the unit for a moment, which makes a hit look heavier. */
  freeze(_seconds: number): void {}

  playHit(): void {}

  playDying(_effects: EffectManager | null): void {}

  /** Resets the model for another unit. */
  recover(): void {
    this.record = undefined;
  }

  protected redraw(_record: BattleEntityData, _isNewUnit: boolean): void {}
}
