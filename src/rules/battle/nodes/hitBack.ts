import { Vec3 } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../tree/ActionBtNodeParser';
import { nodeKind } from '../../tree/nodeKind';
import { BattleUtils } from '../BattleUtils';

interface HitBackData {
  EntityId: number;
  Distance: number;
  /** Seconds there, of staying, and back. */
  There: number;
  Stay: number;
  Back: number;
}

/** To both sides of the field's middle any screen has so much room for somebody who falls backwards. */
const EDGE = 280;

/**
 * Pushes a unit away from its enemies and lets it return. However it ends, the unit is back on its place, unless it went off by
 * itself: its own moves end the push.
 */
export const hitBack = nodeKind(
  'HitBackBtNodeVo',
  class HitBackBtNodeParser extends ActionBtNodeParser<HitBackData> {
    private readonly place = new Vec3();
    private readonly position = new Vec3();
    private readonly now = new Vec3();
    private time = 0;

    protected override doActionOnce(): void {
      const { EntityId, There, Stay, Back } = this._data;
      this._blackboard.getEntityInitPos(EntityId, this.place);
      this._blackboard.getEntityPos(EntityId, this.position);
      this._duration = There + Stay + Back;
      this.time = 0;
    }

    protected override onUpdate(dt: number): void {
      if (this.hasLeft) {
        this.complete();
        return;
      }
      this.time += dt;
      const { EntityId, Distance, There, Stay, Back } = this._data;
      const there = Math.min(1, this.time / There);
      const back = Math.max(0, (this.time - There - Stay) / Back);
      // Quickly at first, slowly at the end.
      const share = (1 - (1 - there) ** 4) * Math.max(0, 1 - back);
      const { x, y } = this.place;
      const pushed = x - BattleUtils.getDirectionByID(EntityId) * Distance * share;
      const edge = Math.max(EDGE, Math.abs(x));
      this.position.set(Math.max(-edge, Math.min(edge, pushed)), y, 0);
      this._blackboard.setEntityPos(EntityId, this.position);
      super.onUpdate(dt);
    }

    protected override onDestory(): void {
      if (!this.hasLeft) this._blackboard.setEntityPos(this._data.EntityId, this.place);
    }

    /** Somebody else has placed it since. */
    private get hasLeft(): boolean {
      this._blackboard.getEntityPos(this._data.EntityId, this.now);
      return this.now.x !== this.position.x || this.now.y !== this.position.y;
    }
  },
);
