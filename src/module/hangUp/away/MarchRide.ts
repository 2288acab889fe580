import type { BaseView } from '#core/view/BaseView';
import type { SkeletonEvent } from '#engine/skeleton/pose/Animation';
import type { TrackEntry } from '#engine/skeleton/TrackEntry';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { GameSpine } from '#extension/component/GameSpine';
import { loadSkeleton } from '#extension/component/loadSkeleton';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { getSummonerSkinPath } from '../../summoner/getSummonerSkinPath';
import { MarchCreeps } from './MarchCreeps';

const getSkeletonPath = (folder: string, name = folder) => `hangup/spine/${folder}/${name}`;
const BALL_ANIMATION = 'LXCG_01';
const GROUND_ANIMATION = 'ui_lixianchuangguan_1_3';
const CHEER_ANIMATION = 'ui_lixianchuangguan_3';
const WIND_ANIMATION = 'ui_lixianchuangguan_4';

/** Start and end of the part of the animation in which the ball only rolls, in seconds. */
const ROLLING_SECTION = { animationStart: 2.5, animationEnd: 3.8 };
/** Height in pixels from which the rider jumps onto the ball. */
const JUMP_HEIGHT = 700;

interface RideListener {
  onMount(): void;
  /** Called when the ball has hit a soldier. The index of the first soldier is 0. */
  onSoldierHit(soldierIndex: number): void;
  /** Called once, even if the ride is skipped or can't be shown. */
  onArrive(): void;
}

/** The marshal rides a ball over all soldiers in his way. Events in the ball's animation control the ride. */
export class MarchRide {
  private hasEnded = false;

  constructor(
    private readonly view: BaseView,
    private readonly listener: RideListener,
  ) {}

  private get ball(): GameSpine {
    return this.view.component('effect3', GameSpine);
  }

  private get rider(): RoleSpine {
    return this.view.component('rider', RoleSpine);
  }

  private get soldiers(): MarchCreeps {
    return this.view.component('creeps', MarchCreeps);
  }

  startRide(): void {
    const { rider, ball, view } = this;
    this.hasEnded = false;
    rider.replace(getSummonerSkinPath());
    rider.node.active = false;
    this.play('effect5', GROUND_ANIMATION).timeScale = 0;
    this.play('effect2', CHEER_ANIMATION).node.opacity = 0;
    ball.source = getSkeletonPath(BALL_ANIMATION);
    ball.play(BALL_ANIMATION, false, true);
    ball.setEventListener((entry, event) => this.onAnimationEvent(entry, event));
    // Ends the ride if the animation can't be loaded, so that the rewards are shown at once.
    const load = loadSkeleton(ball.source, ball.qualityLevel, (error) => {
      if (error) this.endRide();
    });
    view.addCleanup(() => ResourceManager.sInstance.stopLoad(load));
  }

  /** Ends the ride at once. */
  skip(): void {
    if (this.hasEnded) return;
    this.stopBall();
    this.endRide();
  }

  private play(name: string, action: string, source = action): GameSpine {
    const effect = this.view.component(name, GameSpine);
    effect.source = getSkeletonPath('ui_lixianchuangguan_1', source);
    effect.play(action, true, true);
    return effect;
  }

  private onAnimationEvent(entry: TrackEntry, { name }: SkeletonEvent): void {
    if (this.hasEnded) return;
    if (name === 'daiji') this.mountBall();
    else if (name === 'paobu2') this.rollBall(entry);
    else if (name === 'tanhao') this.endRide();
  }

  private mountBall(): void {
    const { rider, view } = this;
    const { node } = rider;
    const { y } = node;
    rider.playAction(ROLE_ACTION.DJ);
    node.active = true;
    node.y = y + JUMP_HEIGHT;
    const jump = tween(node).to(0.3, { y }, { easing: 'inQuad' }).start();
    view.addCleanup(() => {
      jump.stop();
      node.y = y;
    });
    this.listener.onMount();
  }

  /** Lets the ball roll until all soldiers were hit. */
  private rollBall(entry: TrackEntry): void {
    const { soldiers, listener } = this;
    Object.assign(entry, ROLLING_SECTION, { loop: true });
    soldiers.onSoldierHit = (soldierIndex) => listener.onSoldierHit(soldierIndex);
    soldiers.onAllSoldiersHit = () => this.stopBall();
    soldiers.startMarch();
    this.rider.playAction(ROLE_ACTION.PB2);
    this.play('effect2', WIND_ANIMATION, CHEER_ANIMATION).node.opacity = 255;
    this.setGroundSpeed(1);
  }

  /** Plays the rest of the ball's animation. Its last event tells when the ball has stopped. */
  private stopBall(): void {
    const entry = this.ball.play(BALL_ANIMATION, false, true);
    if (entry) entry.time = ROLLING_SECTION.animationEnd;
    this.setGroundSpeed(0);
  }

  private setGroundSpeed(timeScale: number): void {
    const ground = this.view.component('effect5', GameSpine);
    tweens.stopTweensOf(ground);
    tween(ground).to(0.5, { timeScale }).start();
  }

  private endRide(): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.soldiers.stopMarch();
    this.rider.node.active = true;
    this.rider.playAction(ROLE_ACTION.QZ);
    this.play('effect2', CHEER_ANIMATION).node.opacity = 255;
    this.listener.onArrive();
  }
}
