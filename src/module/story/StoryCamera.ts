import { Camera } from '#engine/camera/Camera';
import { type Tween, tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import type { CameraController } from '#extension/effect/CameraController';
import type { IStoryCamera, IStoryRole, StagePoint } from '#rules/story/IStoryStage';

/** Fraction of the camera's distance from the followed character that is left after one second. */
const REMAINING_DISTANCE_RATIO = 0.01;

/** Camera of the story stage. */
export class StoryCamera implements IStoryCamera {
  /** Position and scale of the camera, without the effect of shaking. */
  private readonly target = { x: 0, y: 0, scale: 1 };
  private readonly appliedPosition = { x: 0, y: 0 };
  private followedRole: IStoryRole | undefined;
  private moveTween: Tween | undefined;
  private scaleTween: Tween | undefined;

  constructor(
    private readonly controller: CameraController,
    private readonly clock: TweenGroup,
  ) {}

  get x(): number {
    return this.appliedPosition.x;
  }

  force([x, y]: StagePoint, seconds: number): number {
    this.follow(undefined);
    this.moveTween = tween(this.target).to(seconds, { x, y }, { easing: 'inOutQuad' }).start(this.clock);
    return seconds;
  }

  setScale(scale: number, seconds: number): number {
    this.scaleTween?.stop();
    this.scaleTween = tween(this.target).to(seconds, { scale }, { easing: 'inOutQuad' }).start(this.clock);
    return seconds;
  }

  follow(role: IStoryRole | undefined): void {
    this.moveTween?.stop();
    this.followedRole = role;
  }

  shakeCamera(seconds: number, amplitude: number, count: number, damping: number): void {
    this.controller.shakeCamera(seconds, amplitude, count, damping);
  }

  /** Updates the camera. It only follows a character horizontally, so that the horizon keeps its height. */
  update(dt: number): void {
    const { target, appliedPosition, followedRole } = this;
    if (followedRole) target.x += (followedRole.x - target.x) * (1 - REMAINING_DISTANCE_RATIO ** dt);
    const camera = this.controller.getComponent(Camera)!;
    // Adds the camera's movement to the offset instead of replacing the offset, because shaking changes the offset,
    // too.
    camera.offsetX += target.x - appliedPosition.x;
    camera.offsetY += target.y - appliedPosition.y;
    camera.zoom = target.scale;
    appliedPosition.x = target.x;
    appliedPosition.y = target.y;
  }

  reset(): void {
    this.follow(undefined);
    this.scaleTween?.stop();
    Object.assign(this.target, { x: 0, y: 0, scale: 1 });
  }
}
