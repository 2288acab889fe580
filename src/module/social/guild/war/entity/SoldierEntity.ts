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
  /** −1 until the battle starts. */
  status: GuildWarBattleStatus | -1;
  /** Route number, 1 to 3. */
  route: number;
  /** 0 for the player's guild, 1 for its opponent. */
  team: number;
  withdraw: GuildWarEntityWithdrawType | -1;
}

const SIZE = 0.18;
/** Degrees per second. */
const SPIN = 640;

interface Way {
  readonly points: Point[];
  /** Map units per second. */
  readonly speed: number;
  readonly spin: number;
  readonly done: () => void;
}

/** Soldier that is controlled by its own state machine and moves every frame. */
export class SoldierEntity extends BaseGuildWarEntity<SoldierEntityVo> implements IUpdate {
  private readonly fsm = new SoldierFSM();
  private spine: RoleSpine | null = null;
  private way: Way | null = null;

  override init(parent: Node, vo: SoldierEntityVo, maker: EntityNodeFactory): void {
    this.root = maker.createNode(vo.name);
    this.spine = this.root.addComponent(RoleSpine);
    this.spine.qualityLevel = MODEL_QUALITY.LOW;
    this.spine.scale = SIZE;
    this.spine.isFlipX = vo.isFlipX;
    this.spine.source = vo.modelRes;
    super.init(parent, vo, maker);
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

  moveTo(points: readonly Point[], done: () => void): void {
    this.way = { points: [...points], speed: MoveSpeed, spin: 0, done };
  }

  flyTo(point: Point, done: () => void): void {
    const { x, y } = this.vo;
    this.way = { points: [point], speed: Math.hypot(point.x - x, point.y - y) / FlyTime, spin: SPIN, done };
  }

  /** Puts the node at the soldier's position, upright. */
  updatePosition(): void {
    this.root?.setPosition(this.vo.x, this.vo.y);
    if (this.root) this.root.angle = 0;
  }

  stopMove(): void {
    this.way = null;
  }

  onUpdate(dt: number): void {
    const { vo, way, root } = this;
    if (!way || !root) return;
    const [{ x, y }] = way.points;
    const left = Math.hypot(x - vo.x, y - vo.y);
    const share = left > 0 ? Math.min(1, (way.speed * dt) / left) : 1;
    vo.x += (x - vo.x) * share;
    vo.y += (y - vo.y) * share;
    root.setPosition(vo.x, vo.y);
    root.angle += way.spin * dt;
    if (share < 1) return;
    way.points.shift();
    if (way.points.length) return;
    this.way = null;
    way.done();
  }

  override dispose(): void {
    this.fsm.dispose();
    this.stopMove();
    UpdateMgr.Ins.removeUpdateHandler(this);
    super.dispose();
    this.spine = null;
  }
}
