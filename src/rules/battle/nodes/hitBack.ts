import { Vec3 } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { BattleUtils } from '../BattleUtils';

interface HitBackData {
  EntityId: number;
  Distance: number;
  /** Seconds in which the unit is pushed back. */
  PushTime: number;
  /** Seconds between the push and the return. */
  PauseTime: number;
  /** Seconds in which the unit returns. */
  ReturnTime: number;
}

/** Maximum distance from the middle of the field at which a pushed unit is visible on any screen. */
const MAX_VISIBLE_X = 280;

/**
 * Pushes a unit away from its enemies and returns it to its position, even if the node is interrupted. The push ends
 * when something else moves the unit.
 */
export const hitBack = defineNodeType(
  'HitBackBtNodeVo',
  class HitBackBtNodeParser extends ActionBtNodeParser<HitBackData> {
    private readonly initialPosition = new Vec3();
    private readonly position = new Vec3();
    private readonly currentPosition = new Vec3();
    private time = 0;

    protected override doActionOnce(): void {
      const { EntityId, PushTime, PauseTime, ReturnTime } = this._data;
      this._blackboard.getEntityInitPos(EntityId, this.initialPosition);
      this._blackboard.getEntityPos(EntityId, this.position);
      this._duration = PushTime + PauseTime + ReturnTime;
      this.time = 0;
    }

    protected override onUpdate(dt: number): void {
      if (this.wasMovedByOthers) {
        this.complete();
        return;
      }
      this.time += dt;
      const { EntityId, Distance, PushTime, PauseTime, ReturnTime } = this._data;
      const pushProgress = Math.min(1, this.time / PushTime);
      const returnProgress = Math.max(0, (this.time - PushTime - PauseTime) / ReturnTime);
      // The push is fast at first and slow at the end.
      const distanceRatio = (1 - (1 - pushProgress) ** 4) * Math.max(0, 1 - returnProgress);
      const { x, y } = this.initialPosition;
      const pushedX = x - BattleUtils.getDirectionByID(EntityId) * Distance * distanceRatio;
      const maxX = Math.max(MAX_VISIBLE_X, Math.abs(x));
      this.position.set(Math.max(-maxX, Math.min(maxX, pushedX)), y, 0);
      this._blackboard.setEntityPos(EntityId, this.position);
      super.onUpdate(dt);
    }

    protected override onDestory(): void {
      if (!this.wasMovedByOthers) this._blackboard.setEntityPos(this._data.EntityId, this.initialPosition);
    }

    /** Whether something else has moved the unit since the last step. */
    private get wasMovedByOthers(): boolean {
      this._blackboard.getEntityPos(this._data.EntityId, this.currentPosition);
      return this.currentPosition.x !== this.position.x || this.currentPosition.y !== this.position.y;
    }
  },
);
