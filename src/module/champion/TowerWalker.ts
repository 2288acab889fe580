import { Mathf } from '#core/utils/Mathf';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { UIUtils } from '#extension/effect/UIUtils';
import { ChampionModule } from './ChampionModule';
import { _bgImgCycleWidth, type TowerScene } from './TowerScene';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TowerWalker: TowerWalker;
  }
}

/** Length of the leader's run-up on the roof, in pixels. */
const _playerMoveDis = 150;
/** Duration of the leader's run-up in seconds. */
const RUN_UP_TIME = 0.5;

/**
 * Jump of the leader to the next floor. `height` is the distance of the curve's control point above the end of the
 * jump.
 */
const FLOOR_JUMP = { seconds: 0.6, height: 200 };
/** Flight of the leader to the next tower. `height` is the distance of the curve's control point above the start. */
const TOWER_FLIGHT = { seconds: 2, height: 800 };

/**
 * How the scene shakes when the leader lands at the next tower: seconds, amplitude in pixels, number of movements, and
 * damping. These are arguments of `UIUtils.shake`.
 */
const LANDING_SHAKE = [0.8, 20, 4, 2] as const;
/** Seconds from the landing at the next tower until the leader jumps onto its first floor. */
const NEXT_JUMP_DELAY = 0.3;

/** Seconds in which the tower scrolls down by a floor. */
const SCROLL_TIME = 1;

enum JumpType {
  ChallengeStart,
  NextTower,
}

/** Moves the player's leader on the cats' tower. Taps on the tower are blocked while he moves. */
@RefClass
export class TowerWalker extends BaseComponent {
  scene: TowerScene | null = null;
  playerModel: RoleSpine | null = null;
  shadow: Node | null = null;
  /** Node that contains the leader and the towers. The node moves sideways while the leader flies to the next tower. */
  scrollingNode: Node | null = null;
  blockNode: Node | null = null;

  private _animTyep: JumpType | undefined;
  private _startPos: Point = { x: 0, y: 0 };
  private _middlePos: Point = { x: 0, y: 0 };
  private _endPos: Point = { x: 0, y: 0 };
  private _curTime = 0;
  private _endTime = 0;
  /** Scroll position of the tower when the leader took off. */
  private startOffset = 0;
  private readonly position: Point = { x: 0, y: 0 };
  private runningTween: Tween | null = null;
  /** Timer for the leader's next jump. */
  private nextJumpTimer = 0;

  /** Whether the leader is running, flying or about to jump. */
  get isBusy(): boolean {
    return this.blockNode?.active === true;
  }

  /** Places the leader on the floor for which the player fights. */
  standOnFloor(): void {
    const { x, y } = this.scene!.getLeaderPosition(this.scene!.currentRow);
    this.node.setPosition(x, y);
    this.playerModel?.playAction(ROLE_ACTION.DJ);
  }

  /** Lets the leader jump up by a floor while the tower scrolls down. He lands when the scrolling ends. */
  jumpToNextFloor(): void {
    const { currentRow } = this.scene!;
    this.setTouchBlocked(true);
    this.scene!._scrollToFloor(currentRow - 1, 0);
    this.scene!._scrollToFloor(currentRow, SCROLL_TIME);
    this.nextJumpTimer = this.runLater(SCROLL_TIME - FLOOR_JUMP.seconds, this._doChallengeAction);
  }

  _doChallengeAction(): void {
    const { scene, node } = this;
    const target = scene!.getLeaderPosition(scene!.currentRow);
    if (Math.abs(target.y - node.y) < 1) this.setTouchBlocked(false);
    else this.startJump(JumpType.ChallengeStart, target, target.y + FLOOR_JUMP.height, FLOOR_JUMP.seconds);
  }

  /** Lets the leader fly from the roof of this tower to the foot of the next one. */
  _showNextTower(): void {
    const { scene, node, playerModel } = this;
    scene!.scroll!.stopAutoScroll();
    scene!.scroll!.scrollToTop();
    if (ChampionModule.Ins.isPassAllFloor) return;
    this.setTouchBlocked(true);
    playerModel?.playAction(ROLE_ACTION.PB);
    this.runningTween = tween(node)
      .by(RUN_UP_TIME, { x: _playerMoveDis })
      .call(() => this.flyToNextTower())
      .start();
  }

  override update(dt: number): void {
    if (this._animTyep === undefined) return;
    this._curTime = Math.min(this._endTime, this._curTime + dt);
    const ratio = this._curTime / this._endTime;
    Mathf.bezier2(this._startPos, this._middlePos, this._endPos, ratio, this.position);
    this.node.setPosition(this.position.x, this.position.y);
    if (this._animTyep === JumpType.NextTower) this.scrollWithLeader(ratio);
    if (ratio === 1) this.land(this._animTyep);
  }

  /** Ends a jump when the player leaves the screen. When the player comes back, the leader stands on his floor. */
  override onDisable(): void {
    this.stopMoving();
  }

  /** Stops the leader's movement at once. He stays where he is. */
  stopMoving(): void {
    this.stopTimer(this.nextJumpTimer);
    this._animTyep = undefined;
    this.runningTween?.stop();
    this.scrollingNode?.setPosition(0, 0);
    if (this.shadow) this.shadow.active = true;
    this.setTouchBlocked(false);
  }

  private startJump(jumpType: JumpType, target: Point, height: number, seconds: number): void {
    const { x, y } = this.node;
    this._animTyep = jumpType;
    this._startPos = { x, y };
    this._middlePos = { x: (x + target.x) / 2, y: height };
    this._endPos = target;
    this._curTime = 0;
    this._endTime = seconds;
    this.playerModel?.playAction(ROLE_ACTION.DJ);
    if (this.shadow) this.shadow.active = false;
  }

  private flyToNextTower(): void {
    const { scene, node } = this;
    scene!._updateFloorList(true);
    this.startOffset = scene!.scrollOffset;
    const { x, y } = scene!.getLeaderPosition(0);
    this.startJump(
      JumpType.NextTower,
      { x: x + _bgImgCycleWidth, y },
      node.y + TOWER_FLIGHT.height,
      TOWER_FLIGHT.seconds,
    );
  }

  /** Scrolls the scene along with the flying leader, until the next tower stands where the last one was. */
  private scrollWithLeader(ratio: number): void {
    const { _startPos: start, _endPos: target, position, scene } = this;
    this.scrollingNode!.x = start.x - position.x + ratio * (target.x - _bgImgCycleWidth - start.x);
    scene!.scrollTo(this.startOffset + start.y - position.y);
  }

  private land(jumpType: JumpType): void {
    this._animTyep = undefined;
    if (this.shadow) this.shadow.active = true;
    this.scene!.swingToys();
    AudioMgr.Ins.playSound(jumpType === JumpType.NextTower ? AudioConfig.CriticalHit : AudioConfig.Weigh);
    if (jumpType === JumpType.ChallengeStart) {
      this.playerModel?.playOnceAction(ROLE_ACTION.QZ);
      this.setTouchBlocked(false);
      return;
    }
    this.scrollingNode!.x = 0;
    this.node.x -= _bgImgCycleWidth;
    this.scene!._updateFloorList();
    this.runningTween = UIUtils.shake(this.scrollingNode!, ...LANDING_SHAKE).start();
    this.nextJumpTimer = this.runLater(NEXT_JUMP_DELAY, this._doChallengeAction);
  }

  private setTouchBlocked(isBlocked: boolean): void {
    if (this.blockNode) this.blockNode.active = isBlocked;
  }
}
