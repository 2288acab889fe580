/*
 * Defines the nodes that apply the hits of a skill: at once, with an effect spanned between two
 * points, or with projectiles that move from the acting unit to the targets. The exported
 * functions spread the caller's fields over the defaults, and the parser classes read the merged
 * fields from `_data`. Timing and results come from `BaseBulletBtNodeParser`; the bolt and the
 * projectile override how the effect for one target is placed. Positions that they take from the
 * blackboard go back to `PosUtils` after their last use.
 */
import { PosUtils } from '#extension/pool/PosUtils';
import { DirectionType } from '../../behaviorTree/DirectionType';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { BattleUtils } from '../BattleUtils';
import { BehaviorTreeUtils } from '../BehaviorTreeUtils';
import { UniformlinearMotion } from '../UniformlinearMotion';
import { BaseBulletBtNodeParser } from './BaseBulletBtNodeParser';
import { BULLET_DEFAULTS, type BulletData } from './bulletData';
import type { Offset } from './effectData';

const immediateHitNode = defineNodeType(
  'BulletImmediatelyBtNodeVo',
  class BulletImmediatelyBtNodeParser extends BaseBulletBtNodeParser {},
);
/** Node that applies the hits of a skill without showing a flight. */
export const hit = (data: Partial<BulletData> = {}) => immediateHitNode({ ...BULLET_DEFAULTS, ...data });

/** Unit at which a bolt starts or ends. */
export enum BulletFaceTargetBtType {
  Self = 0,
  Target = 1,
}

/**
 * The merge in `bolt` is shallow: nodes that don't pass their own offsets share these objects, so
 * they have to stay unchanged.
 */
const BOLT_DEFAULTS = {
  ...BULLET_DEFAULTS,
  BulletStartFaceTargetType: BulletFaceTargetBtType.Self,
  BulletEndFaceTargetType: BulletFaceTargetBtType.Target,
  BulletStartOffset: { x: 0, y: 0 } as Offset,
  BulletEndOffset: { x: 0, y: 0 } as Offset,
};

const boltNode = defineNodeType(
  'BulletAimTargetBtNodeVo',
  class BulletAimTargetBtNodeParser extends BaseBulletBtNodeParser<typeof BOLT_DEFAULTS> {
    protected override triggerSingleHitEffect(entityId: number): void {
      const data = this._data;
      const start = this.findEnd(entityId, data.BulletStartFaceTargetType, data.BulletStartOffset);
      const end = this.findEnd(entityId, data.BulletEndFaceTargetType, data.BulletEndOffset);
      // In degrees: an end 100 to the right of the start and 100 above it gives 45.
      const angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI;
      // The angle alone gives the direction, so the effect isn't mirrored.
      this.addHitEffect(start, DirectionType.Front, angle + data.Rotate);
      PosUtils.Ins.recover(start);
      PosUtils.Ins.recover(end);
    }

    /**
     * Returns a pooled position, which the caller has to recover. The offset grows with the unit's
     * scale. Its x is also multiplied by a direction that depends on the half of the field in
     * which the unit stands, where x = 0 counts as the right half.
     */
    private findEnd(target: number, anchor: BulletFaceTargetBtType, offset: Offset) {
      const entityId =
        anchor === BulletFaceTargetBtType.Self ? BehaviorTreeUtils.getSourceId(this._skillVoList) : target;
      const position = this._blackboard.getEntityPos(entityId) ?? PosUtils.Ins.impl();
      const scale = this._blackboard.getEnitiyScale(entityId);
      position.x += offset.x * scale * (position.x < 0 ? DirectionType.Front : DirectionType.Back);
      position.y += offset.y * scale;
      return position;
    }
  },
);
/** Effect that reaches from one point to another at once, like lightning. */
export const bolt = (data: Partial<typeof BOLT_DEFAULTS> = {}) => boltNode({ ...BOLT_DEFAULTS, ...data });

const SHOT_DEFAULTS = {
  ...BULLET_DEFAULTS,
  /** Maximum height of the flight above the straight line. */
  Height: 0,
};

interface Flight {
  readonly effect: number;
  readonly motion: UniformlinearMotion;
}

const shotNode = defineNodeType(
  'BulletLinearBtNodeVo',
  class BulletLinearBtNodeParser extends BaseBulletBtNodeParser<typeof SHOT_DEFAULTS> {
    private readonly flights: Flight[] = [];

    protected override triggerSingleHitEffect(entityId: number): void {
      const source = BehaviorTreeUtils.getSourceId(this._skillVoList);
      const start = this._blackboard.getEntityPos(source) ?? PosUtils.Ins.impl();
      const end = this._blackboard.getEntityPos(entityId) ?? PosUtils.Ins.impl();
      const { EffectOffset, Duration, Rotate } = this._data;
      const facing = BattleUtils.getDirectionByID(source);
      start.x += EffectOffset.x * facing;
      start.y += EffectOffset.y;
      // The y offset is added to both ends, so it raises the whole path instead of tilting it. The
      // x offset shifts the start alone.
      end.y += EffectOffset.y;
      const motion = new UniformlinearMotion().init(start, end, Duration);
      // Points the tip of the effect in the direction of flight.
      const slope = (Math.atan2(end.y - start.y, Math.abs(end.x - start.x)) * 180 * facing) / Math.PI;
      // For a climb of 100 over a distance of 100, `slope` is 45 with a facing of 1 and -45 with
      // -1, because the horizontal distance has no sign.
      this.flights.push({ effect: this.addHitEffect(start, facing, Rotate + slope, Duration), motion });
      PosUtils.Ins.recover(start);
      PosUtils.Ins.recover(end);
    }

    protected override onUpdate(dt: number): void {
      for (const { effect, motion } of this.flights) {
        motion.advance(dt);
        const { position, progress } = motion;
        // Adds a parabola to the straight path: 0 at both ends and `Height` in the middle. With a
        // height of 80, a quarter of the way gives 4 * 80 * 0.25 * 0.75 = 60.
        position.y += 4 * this._data.Height * progress * (1 - progress);
        this._blackboard.setEffectPos(effect, position);
      }
      super.onUpdate(dt);
    }

    protected override onDestory(): void {
      this.flights.length = 0;
    }
  },
);
/** Projectile that flies from the acting unit to each target. */
export const shot = (data: Partial<typeof SHOT_DEFAULTS> = {}) => shotNode({ ...SHOT_DEFAULTS, ...data });
