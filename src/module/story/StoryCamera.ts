import { Camera } from '#engine/camera/Camera';
import { type Tween, tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import type { CameraController } from '#extension/effect/CameraController';
import type { IStoryCamera, IStoryRole, Spot } from '#rules/story/IStoryStage';

/** Ratio of the distance to the followed character that is left after one second. */
const remainingDistanceRatio = 0.01;

/** Camera of the story stage. */
export class StoryCamera implements IStoryCamera {
  /** Position and scale without the effect of shaking. */
  private readonly aim = { x: 0, y: 0, scale: 1 };
  private readonly shown = { x: 0, y: 0 };
  private followed: IStoryRole | undefined;
  private way: Tween | undefined;
  private scaling: Tween | undefined;

  constructor(
    private readonly controller: CameraController,
    private readonly clock: TweenGroup,
  ) {}

  get x(): number {
    return this.shown.x;
  }

  force([x, y]: Spot, seconds: number): number {
    this.follow(undefined);
    this.way = tween(this.aim).to(seconds, { x, y }, { easing: 'inOutQuad' }).start(this.clock);
    return seconds;
  }

  setScale(scale: number, seconds: number): number {
    this.scaling?.stop();
    this.scaling = tween(this.aim).to(seconds, { scale }, { easing: 'inOutQuad' }).start(this.clock);
    return seconds;
  }

  follow(role: IStoryRole | undefined): void {
    this.way?.stop();
    this.followed = role;
  }

  shakeCamera(seconds: number, amplitude: number, count: number, damping: number): void {
    this.controller.shakeCamera(seconds, amplitude, count, damping);
  }

  /** Follows a character only horizontally, so that the horizon keeps its height. */
  update(dt: number): void {
    const { aim: target, shown: appliedPosition, followed: followedRole } = this;
    if (followedRole) target.x += (followedRole.x - target.x) * (1 - remainingDistanceRatio ** dt);
    const camera = this.controller.getComponent(Camera)!;
    // Adds the difference instead of setting the offset, because shaking changes the offset, too.
    camera.offsetX += target.x - appliedPosition.x;
    camera.offsetY += target.y - appliedPosition.y;
    camera.zoom = target.scale;
    appliedPosition.x = target.x;
    appliedPosition.y = target.y;
  }

  reset(): void {
    this.follow(undefined);
    this.scaling?.stop();
    Object.assign(this.aim, { x: 0, y: 0, scale: 1 });
  }
}
