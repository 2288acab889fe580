import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { type IUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import type { GuildWarBattleStatus, GuildWarEntityWithdrawType } from '../GuildWarType';
import { FlyTime, MoveSpeed } from '../map/routeTimes';
import { BaseGuildWarEntity, type BaseGuildWarEntityVo, type EntityNodeFactory } from './BaseGuildWarEntity';
import { SoldierFSM } from './SoldierFSM';

export interface SoldierEntityVo extends BaseGuildWarEntityVo {
  modelRes: string;
  action: string;
  isFlipX: boolean;
  /** State of the battle on the soldier's route; −1 until the battle starts. */
  status: GuildWarBattleStatus | -1;
  /** Route number, 1 to 3. */
  route: number;
  /** 0 for the player's guild, 1 for its opponent. */
  team: number;
  withdraw: GuildWarEntityWithdrawType | -1;
}

const MODEL_SCALE = 0.18;
/** Speed at which a beaten soldier rotates in flight, in degrees per second. */
const FLIGHT_ROTATION_SPEED = 640;

interface Movement {
  readonly points: Point[];
  /** Speed of the movement, in map units per second. */
  readonly speed: number;
  readonly rotationSpeed: number;
  readonly onEnd: () => void;
}

/** Soldier that is controlled by its own state machine and moves every frame. */
export class SoldierEntity extends BaseGuildWarEntity<SoldierEntityVo> implements IUpdate {
  private readonly fsm = new SoldierFSM();
  private spine: RoleSpine | null = null;
  private movement: Movement | null = null;

  override init(parent: Node, vo: SoldierEntityVo, factory: EntityNodeFactory): void {
    this.root = factory.createNode(vo.name);
    this.spine = this.root.addComponent(RoleSpine);
    this.spine.qualityLevel = MODEL_QUALITY.LOW;
    this.spine.scale = MODEL_SCALE;
    this.spine.isFlipX = vo.isFlipX;
    this.spine.source = vo.modelRes;
    super.init(parent, vo, factory);
    this.playAction(vo.action, true, true);
    UpdateMgr.Ins.addUpdateHandler(this);
  }

  override setState(status: GuildWarBattleStatus): void {
    this.vo.status = status;
    this.fsm.setState(status, this);
  }

  playAction(action: string, loop: boolean, force: boolean): void {
    this.vo.action = action;
    this.spine?.play(action, loop, force);
  }

  moveTo(points: readonly Point[], onEnd: () => void): void {
    this.movement = { points: [...points], speed: MoveSpeed, rotationSpeed: 0, onEnd };
  }

  flyTo(point: Point, onEnd: () => void): void {
    const { x, y } = this.vo;
    this.movement = {
      points: [point],
      speed: Math.hypot(point.x - x, point.y - y) / FlyTime,
      rotationSpeed: FLIGHT_ROTATION_SPEED,
      onEnd,
    };
  }

  /** Moves the soldier's node to the soldier's position and turns the node upright. */
  updatePosition(): void {
    this.root?.setPosition(this.vo.x, this.vo.y);
    if (this.root) this.root.angle = 0;
  }

  stopMove(): void {
    this.movement = null;
  }

  onUpdate(dt: number): void {
    const { vo, movement, root } = this;
    if (!movement || !root) return;
    const [{ x, y }] = movement.points;
    const distance = Math.hypot(x - vo.x, y - vo.y);
    const ratio = distance > 0 ? Math.min(1, (movement.speed * dt) / distance) : 1;
    vo.x += (x - vo.x) * ratio;
    vo.y += (y - vo.y) * ratio;
    root.setPosition(vo.x, vo.y);
    root.angle += movement.rotationSpeed * dt;
    if (ratio < 1) return;
    movement.points.shift();
    if (movement.points.length) return;
    this.movement = null;
    movement.onEnd();
  }

  override dispose(): void {
    this.fsm.dispose();
    this.stopMove();
    UpdateMgr.Ins.removeUpdateHandler(this);
    super.dispose();
    this.spine = null;
  }
}
