import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import type { DirectionType } from '../../behaviorTree/DirectionType';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { BattleUtils } from '../BattleUtils';
import { BehaviorTreeUtils, type MoveToBtType } from '../BehaviorTreeUtils';
import { getTravelTime, UniformlinearMotion } from '../UniformlinearMotion';

/** Moves the acting unit to another position. */
abstract class BaseMoveToBtNodeParser<D extends { Speed: number }> extends ActionBtNodeParser<D> {
  private readonly motion = new UniformlinearMotion();
  /** Id of the moving unit; 0 if none moves. */
  private entityId = 0;

  protected abstract findDestination(entityId: number): Vec3 | undefined;

  protected override doActionOnce(): void {
    this.entityId = BehaviorTreeUtils.getSourceId(this._skillVoList);
    const start = this.entityId > 0 ? this._blackboard.getEntityPos(this.entityId) : undefined;
    const destination = start && this.findDestination(this.entityId);
    if (start && destination) this.motion.init(start, destination, getTravelTime(start, destination, this._data.Speed));
    else this.entityId = 0;
    if (start) PosUtils.Ins.recover(start);
    if (destination) PosUtils.Ins.recover(destination);
  }

  protected override onUpdate(dt: number): void {
    if (this.entityId === 0) {
      this.complete();
      return;
    }
    const hasArrived = this.motion.advance(dt);
    this._blackboard.setEntityPos(this.entityId, this.motion.position);
    if (hasArrived) this.complete();
  }
}

interface MoveToData {
  Target: MoveToBtType;
  Speed: number;
  /**
   * Distance at which the unit stops before its target. This distance is multiplied by the unit's figure size, so
   * larger units attack from farther away.
   */
  Gap?: number;
}

export const moveTo = defineNodeType(
  'MoveToBtNodeVo',
  class MoveToBtNodeParser extends BaseMoveToBtNodeParser<MoveToData> {
    protected override findDestination(entityId: number): Vec3 | undefined {
      const { Target, Gap = 0 } = this._data;
      const destination = BehaviorTreeUtils.movePositionSelecter(this._blackboard, this._skillVoList, Target);
      if (destination)
        destination.x -= Gap * this._blackboard.getFigureSize(entityId) * BattleUtils.getDirectionByID(entityId);
      return destination;
    }
  },
);

/** Moves the unit back to its position and turns it towards the enemy. */
export const moveBack = defineNodeType(
  'MoveBackBtNodeVo',
  class MoveBackBtNodeParser extends BaseMoveToBtNodeParser<{ Speed: number }> {
    protected override findDestination(entityId: number): Vec3 | undefined {
      this._blackboard.setEntityDirection(entityId, BattleUtils.getDirectionByID(entityId));
      return this._blackboard.getEntityInitPos(entityId);
    }
  },
);

/** Turns the acting unit. `Front` faces the enemy, `Back` its own side. */
export const lookAt = defineNodeType(
  'LookAtDirectionVo',
  class LookAtDirectionBtNodeParser extends ActionBtNodeParser<{ Direction: DirectionType }> {
    protected override doActionOnce(): void {
      const source = BehaviorTreeUtils.getSourceId(this._skillVoList);
      if (source === 0) return;
      this._blackboard.setEntityDirection(source, this._data.Direction * BattleUtils.getDirectionByID(source));
    }
  },
);
