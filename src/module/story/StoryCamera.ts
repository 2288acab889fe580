import { Camera } from '#engine/camera/Camera';
import { type Tween, tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import type { CameraController } from '#extension/effect/CameraController';
import type { IStoryCamera, IStoryRole, Spot } from '#rules/story/IStoryStage';

/** Ratio of the distance to the followed character that is left after one second. */
const lag = 0.01;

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

  shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void {
    this.controller.shakeCamera(seconds, amplitude, count, fading);
  }

  /** Follows a character only horizontally, so that the horizon keeps its height. */
  update(dt: number): void {
    const { aim, shown, followed } = this;
    if (followed) aim.x += (followed.x - aim.x) * (1 - lag ** dt);
    const camera = this.controller.getComponent(Camera)!;
    // Adds the difference instead of setting the offset, because shaking changes the offset, too.
    camera.offsetX += aim.x - shown.x;
    camera.offsetY += aim.y - shown.y;
    camera.zoom = aim.scale;
    shown.x = aim.x;
    shown.y = aim.y;
  }

  reset(): void {
    this.follow(undefined);
    this.scaling?.stop();
    Object.assign(this.aim, { x: 0, y: 0, scale: 1 });
  }
}
