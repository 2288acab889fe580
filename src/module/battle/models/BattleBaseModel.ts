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

/** Stands for a unit on the scene. This one shows nothing. */
@RefClass
export class BattleBaseModel extends BaseComponent {
  private record: BattleEntityData | undefined;

  /** Whether nothing of the unit's dying is left to be seen. */
  get isExpressionCompleted(): boolean {
    return true;
  }

  getData(): BattleEntityData | undefined {
    return this.record;
  }

  /** Draws again whatever the record's `updateFlag` names. */
  setData(record: BattleEntityData): void {
    const isOther = record !== this.record;
    this.record = record;
    this.node.setPosition(record.pos.x, record.pos.y);
    this.redraw(record, isOther);
    record.updateFlag = 0;
  }

  /** What hangs over the unit belongs on that layer. */
  initWithUILayer(_layer: Node): void {}

  /** Seconds of the fight pass. */
  advance(_seconds: number): void {}

  playAction(_action: string): void {}

  setMoveSpeed(_speed: number): void {}

  /** Stands still for a moment: that gives a blow its weight. */
  hold(_seconds: number): void {}

  playHit(): void {}

  playDying(_effects: EffectManager | null): void {}

  /** Ready for another unit. */
  recover(): void {
    this.record = undefined;
  }

  protected redraw(_record: BattleEntityData, _isOther: boolean): void {}
}
