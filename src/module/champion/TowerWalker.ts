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

/** The run-up on the roof. */
const _playerMoveDis = 150;
const RUN_UP = 0.5;

/** Onto a floor, and over to the next tower: seconds, and how far the arc's middle point lies above one of its ends. */
const HOP = { seconds: 0.6, height: 200 };
const FLIGHT = { seconds: 2, height: 800 };

/** How the tower shakes when he comes: seconds, reach, count, fading. After a pause he goes on. */
const LANDING = [0.8, 20, 4, 2] as const;
const PAUSE = 0.3;

/** Seconds in which the tower moves down by a floor. */
const SCROLL = 1;

enum Jump {
  ChallengeStart,
  NextTower,
}

/** The player's leader on the cats' tower. While he is on his way, nobody taps on the tower itself. */
@RefClass
export class TowerWalker extends BaseComponent {
  scene: TowerScene | null = null;
  playerModel: RoleSpine | null = null;
  shadow: Node | null = null;
  /** Holds him and the towers, and moves sideways as he flies. */
  drift: Node | null = null;
  blockNode: Node | null = null;

  private _animTyep: Jump | undefined;
  private _startPos: Point = { x: 0, y: 0 };
  private _middlePos: Point = { x: 0, y: 0 };
  private _endPos: Point = { x: 0, y: 0 };
  private _curTime = 0;
  private _endTime = 0;
  /** How far the tower was scrolled as he took off. */
  private startOffset = 0;
  private readonly place: Point = { x: 0, y: 0 };
  private motion: Tween | null = null;
  /** The jump that follows what he does now. */
  private next = 0;

  /** He runs, flies or waits to jump. */
  get isBusy(): boolean {
    return this.blockNode?.active === true;
  }

  /** He stands where he fights. */
  stand(): void {
    const { x, y } = this.scene!.placeOn(this.scene!.presentRow);
    this.node.setPosition(x, y);
    this.playerModel?.playAction(ROLE_ACTION.DJ);
  }

  /** The tower moves down, and he lands a floor higher as it comes to rest. */
  climb(): void {
    const { presentRow } = this.scene!;
    this.block(true);
    this.scene!._scrollToFloor(presentRow - 1, 0);
    this.scene!._scrollToFloor(presentRow, SCROLL);
    this.next = this.later(SCROLL - HOP.seconds, this._doChallengeAction);
  }

  _doChallengeAction(): void {
    const { scene, node } = this;
    const to = scene!.placeOn(scene!.presentRow);
    if (Math.abs(to.y - node.y) < 1) this.block(false);
    else this.begin(Jump.ChallengeStart, to, to.y + HOP.height, HOP.seconds);
  }

  /** Over to the next tower: from the roof of one to the foot of the other. */
  _showNextTower(): void {
    const { scene, node, playerModel } = this;
    scene!.scroll!.stopAutoScroll();
    scene!.scroll!.scrollToTop();
    if (ChampionModule.Ins.isPassAllFloor) return;
    this.block(true);
    playerModel?.playAction(ROLE_ACTION.PB);
    this.motion = tween(node)
      .by(RUN_UP, { x: _playerMoveDis })
      .call(() => this.takeOff())
      .start();
  }

  override update(dt: number): void {
    if (this._animTyep === undefined) return;
    this._curTime = Math.min(this._endTime, this._curTime + dt);
    const ratio = this._curTime / this._endTime;
    Mathf.bezier2(this._startPos, this._middlePos, this._endPos, ratio, this.place);
    this.node.setPosition(this.place.x, this.place.y);
    if (this._animTyep === Jump.NextTower) this.follow(ratio);
    if (ratio === 1) this.touchDown(this._animTyep);
  }

  /** Whoever leaves in the middle of it finds him on his floor when he comes back. */
  override onDisable(): void {
    this.halt();
  }

  /** Ends whatever he is about, wherever that leaves him. */
  halt(): void {
    this.stopTimer(this.next);
    this._animTyep = undefined;
    this.motion?.stop();
    this.drift?.setPosition(0, 0);
    if (this.shadow) this.shadow.active = true;
    this.block(false);
  }

  private begin(kind: Jump, to: Point, height: number, seconds: number): void {
    const { x, y } = this.node;
    this._animTyep = kind;
    this._startPos = { x, y };
    this._middlePos = { x: (x + to.x) / 2, y: height };
    this._endPos = to;
    this._curTime = 0;
    this._endTime = seconds;
    this.playerModel?.playAction(ROLE_ACTION.DJ);
    if (this.shadow) this.shadow.active = false;
  }

  private takeOff(): void {
    const { scene, node } = this;
    scene!._updateFloorList(true);
    this.startOffset = scene!.offset;
    const { x, y } = scene!.placeOn(0);
    this.begin(Jump.NextTower, { x: x + _bgImgCycleWidth, y }, node.y + FLIGHT.height, FLIGHT.seconds);
  }

  /** The land passes by below him, until the next tower stands where the last one was. */
  private follow(ratio: number): void {
    const { _startPos: from, _endPos: to, place, scene } = this;
    this.drift!.x = from.x - place.x + ratio * (to.x - _bgImgCycleWidth - from.x);
    scene!.scrollTo(this.startOffset + from.y - place.y);
  }

  private touchDown(kind: Jump): void {
    this._animTyep = undefined;
    if (this.shadow) this.shadow.active = true;
    this.scene!.tremble();
    AudioMgr.Ins.playSound(kind === Jump.NextTower ? AudioConfig.HeavyBlow : AudioConfig.Weigh);
    if (kind === Jump.ChallengeStart) {
      this.playerModel?.playOnceAction(ROLE_ACTION.QZ);
      this.block(false);
      return;
    }
    this.drift!.x = 0;
    this.node.x -= _bgImgCycleWidth;
    this.scene!._updateFloorList();
    this.motion = UIUtils.shake(this.drift!, ...LANDING).start();
    this.next = this.later(PAUSE, this._doChallengeAction);
  }

  private block(isBlocked: boolean): void {
    if (this.blockNode) this.blockNode.active = isBlocked;
  }
}
