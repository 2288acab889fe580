import { AudioConfig } from '#define/AudioConfig';
import { PosUtils } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import { nodeKind } from '../../behaviorTree/nodeKind';
import { BattleEnterSceneType as Enter, HEAVY_SHAKE } from '../BattleClientDef';
import type { BattleEntityData } from '../BattleEntityData';
import { BattleUtils } from '../BattleUtils';
import { CommonEffect, effectOf } from '../effectOf';
import { UniformlinearMotion } from '../UniformlinearMotion';

interface EnterData {
  allEntity: readonly number[];
  type: Enter;
}

/** How one side enters: distance from its position, speed in units per second, and whether it walks. */
interface Way {
  readonly x: number;
  readonly y: number;
  readonly rate: number;
  readonly isWalking: boolean;
}

const way = (x: number, y = 0, isWalking = true, rate = 1000): Way => ({ x, y, rate, isWalking });

/** Entrances of attackers and defenders. */
const WAYS: { readonly [type in Enter]?: readonly [attackers: Way, defenders: Way] } = {
  [Enter.LeftStand_RightMove]: [way(0, 0, false), way(300)],
  [Enter.LeftMove_RightDown]: [way(0), way(0, 1000, false, 1800)],
  [Enter.LeftMove_RightStand]: [way(0), way(400, 0, false)],
  [Enter.LeftMove_RightMove]: [way(-400), way(400)],
};

/**
 * Puts units where their entrance starts, and hides those that move in. Otherwise they could be seen before it begins.
 */
export function placeBeforeEntrance(fighters: readonly BattleEntityData[], type = Enter.Normal): void {
  const ways = WAYS[type];
  if (!ways) return;
  for (const fighter of fighters) {
    const { pos, initPos } = fighter;
    const { x, y } = ways[fighter.camp - 1];
    pos.set(initPos.x + x, initPos.y + y, 0);
    fighter.visible = x === 0 && y === 0;
  }
}

/** Distance that the ground moves while the attackers walk on the spot. */
const SCENE_WAY = 851;
const SCENE_TIME = SCENE_WAY / 1000;
const hasMovingGround = (type: Enter) => type === Enter.LeftMove_RightDown || type === Enter.LeftMove_RightStand;

interface Move {
  readonly entityId: number;
  readonly motion: UniformlinearMotion;
  /** Whether the unit drops from above and shakes the ground when it lands. */
  readonly isFalling: boolean;
}

/** Moves the units onto the battlefield. If it is interrupted, it puts them on their positions. */
export const enterScene = nodeKind(
  'BattleEnterActionBtNodeVo',
  class BattleEnterActionNodeParser extends ActionBtNodeParser<EnterData> {
    private moves: Move[] = [];
    private scene: UniformlinearMotion | undefined;

    protected override doActionOnce(): void {
      const { allEntity, type } = this._data;
      const ways = WAYS[type];
      this.moves = ways ? allEntity.map((id) => this.begin(id, ways[BattleUtils.GetCampByID(id) - 1])) : [];
      const ground = hasMovingGround(type) && this.moves.length > 0 ? this._blackboard.getSceneBgPos() : undefined;
      this.scene = ground && new UniformlinearMotion().init(ground, { ...ground, x: ground.x - SCENE_WAY }, SCENE_TIME);
      if (ground) PosUtils.Ins.recover(ground);
    }

    protected override onUpdate(dt: number): void {
      if (this.scene) {
        this.scene.advance(dt);
        this._blackboard.setScenePos(this.scene.position);
      }
      this.moves = this.moves.filter((move) => {
        const hasArrived = move.motion.advance(dt);
        if (move.motion.share > 0) this._blackboard.setEntityVisible(move.entityId, true);
        this._blackboard.setEntityPos(move.entityId, move.motion.position);
        if (hasArrived) this.arrive(move);
        return !hasArrived;
      });
      if (this.moves.length === 0) this.complete();
    }

    protected override onDestory(): void {
      for (const { motion, entityId } of this.moves) {
        motion.advance(Infinity);
        this._blackboard.setEntityVisible(entityId, true);
        this._blackboard.setEntityPos(entityId, motion.position);
        this._blackboard.setEntityMoveSpeed(entityId, 0);
      }
      this.moves = [];
    }

    private arrive({ entityId, isFalling, motion: { position } }: Move): void {
      this._blackboard.setEntityMoveSpeed(entityId, 0);
      if (!isFalling) return;
      this._blackboard.addEffect(effectOf(CommonEffect.Landing, { x: position.x, y: position.y }));
      this._blackboard.playSound(AudioConfig.HeavyBlow);
      this._blackboard.shakeCamera(...HEAVY_SHAKE);
    }

    private begin(entityId: number, { x, y, rate, isWalking }: Way): Move {
      const end = this._blackboard.getEntityInitPos(entityId) ?? PosUtils.Ins.impl();
      const start = PosUtils.Ins.implXYZ(end.x + x, end.y + y, 0);
      const seconds = Math.hypot(x, y) / rate;
      // Units that enter while the ground moves arrive when it stops.
      const rest = hasMovingGround(this._data.type) ? SCENE_TIME - seconds : 0;
      const motion = new UniformlinearMotion().init(start, end, seconds, rest);
      this._blackboard.setEntityPos(entityId, start);
      this._blackboard.setEntityMoveSpeed(entityId, isWalking ? 1 : 0);
      PosUtils.Ins.recover(start);
      PosUtils.Ins.recover(end);
      return { entityId, motion, isFalling: y > 0 };
    }
  },
);
