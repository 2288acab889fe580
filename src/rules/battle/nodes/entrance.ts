import { AudioConfig } from '#define/AudioConfig';
import { PosUtils } from '#extension/pool/PosUtils';
import { ActionBtNodeParser } from '../../behaviorTree/ActionBtNodeParser';
import { defineNodeType } from '../../behaviorTree/defineNodeType';
import { BattleEnterSceneType as Enter, HEAVY_SHAKE } from '../BattleClientDef';
import type { BattleEntityData } from '../BattleEntityData';
import { BattleUtils } from '../BattleUtils';
import { CommonEffect, effectOf } from '../effectOf';
import { UniformlinearMotion } from '../UniformlinearMotion';

interface EnterData {
  allEntity: readonly number[];
  type: Enter;
}

/**
 * How the units of one side enter: `x` and `y` are the distance from their positions, and `speed` is in units per
 * second.
 */
interface EntranceMove {
  readonly x: number;
  readonly y: number;
  readonly speed: number;
  readonly isWalking: boolean;
}

const entranceMove = (x: number, y = 0, isWalking = true, speed = 1000): EntranceMove => ({
  x,
  y,
  speed,
  isWalking,
});

/** Entrances of attackers and defenders. */
const ENTRANCE_MOVES: { readonly [type in Enter]?: readonly [attackers: EntranceMove, defenders: EntranceMove] } = {
  [Enter.LeftStand_RightMove]: [entranceMove(0, 0, false), entranceMove(300)],
  [Enter.LeftMove_RightDown]: [entranceMove(0), entranceMove(0, 1000, false, 1800)],
  [Enter.LeftMove_RightStand]: [entranceMove(0), entranceMove(400, 0, false)],
  [Enter.LeftMove_RightMove]: [entranceMove(-400), entranceMove(400)],
};

/**
 * Moves units to the start of their entrance, and hides those that will move in. Otherwise they would be visible before
 * the entrance begins.
 */
export function placeBeforeEntrance(fighters: readonly BattleEntityData[], type = Enter.Normal): void {
  const sideMoves = ENTRANCE_MOVES[type];
  if (!sideMoves) return;
  for (const fighter of fighters) {
    const { pos, initPos } = fighter;
    const { x, y } = sideMoves[fighter.camp - 1];
    pos.set(initPos.x + x, initPos.y + y, 0);
    fighter.visible = x === 0 && y === 0;
  }
}

/** Distance that the ground moves while the attackers walk on the spot. */
const GROUND_DISTANCE = 851;
const GROUND_MOVE_TIME = GROUND_DISTANCE / 1000;
const hasMovingGround = (type: Enter) => type === Enter.LeftMove_RightDown || type === Enter.LeftMove_RightStand;

interface Move {
  readonly entityId: number;
  readonly motion: UniformlinearMotion;
  /** Whether the unit drops from above and shakes the ground when it lands. */
  readonly isFalling: boolean;
}

/**
 * Moves the units onto the battlefield. If the entrance is interrupted, the units are put on their positions at once.
 */
export const enterScene = defineNodeType(
  'BattleEnterActionBtNodeVo',
  class BattleEnterActionNodeParser extends ActionBtNodeParser<EnterData> {
    private moves: Move[] = [];
    private groundMotion: UniformlinearMotion | undefined;

    protected override doActionOnce(): void {
      const { allEntity, type } = this._data;
      const sideMoves = ENTRANCE_MOVES[type];
      this.moves = sideMoves ? allEntity.map((id) => this.begin(id, sideMoves[BattleUtils.GetCampByID(id) - 1])) : [];
      const ground = hasMovingGround(type) && this.moves.length > 0 ? this._blackboard.getSceneBgPos() : undefined;
      this.groundMotion =
        ground &&
        new UniformlinearMotion().init(ground, { ...ground, x: ground.x - GROUND_DISTANCE }, GROUND_MOVE_TIME);
      if (ground) PosUtils.Ins.recover(ground);
    }

    protected override onUpdate(dt: number): void {
      if (this.groundMotion) {
        this.groundMotion.advance(dt);
        this._blackboard.setScenePos(this.groundMotion.position);
      }
      this.moves = this.moves.filter((move) => {
        const hasArrived = move.motion.advance(dt);
        if (move.motion.progress > 0) this._blackboard.setEntityVisible(move.entityId, true);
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
      this._blackboard.playSound(AudioConfig.CriticalHit);
      this._blackboard.shakeCamera(...HEAVY_SHAKE);
    }

    private begin(entityId: number, { x, y, speed, isWalking }: EntranceMove): Move {
      const destination = this._blackboard.getEntityInitPos(entityId) ?? PosUtils.Ins.impl();
      const start = PosUtils.Ins.implXYZ(destination.x + x, destination.y + y, 0);
      const duration = Math.hypot(x, y) / speed;
      // While the ground moves, units enter with a delay, so that they arrive when the ground stops.
      const delay = hasMovingGround(this._data.type) ? GROUND_MOVE_TIME - duration : 0;
      const motion = new UniformlinearMotion().init(start, destination, duration, delay);
      this._blackboard.setEntityPos(entityId, start);
      this._blackboard.setEntityMoveSpeed(entityId, isWalking ? 1 : 0);
      PosUtils.Ins.recover(start);
      PosUtils.Ins.recover(destination);
      return { entityId, motion, isFalling: y > 0 };
    }
  },
);
