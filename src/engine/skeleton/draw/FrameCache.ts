import type { Animation } from '../pose/Animation';
import type { SkeletonAppearance } from './SkeletonAppearance';
import type { SkeletonDrawer } from './SkeletonDrawer';
import { SkeletonGeometry } from './SkeletonGeometry';
import { UnclippedPart } from './UnclippedPart';

const FRAMES_PER_SECOND = 30;

/**
 * Frames of one animation at fixed intervals. They are computed when first needed, and shared by all characters that
 * play the animation.
 */
export class FrameCache {
  private readonly frames: SkeletonGeometry[] = [];
  /**
   * Whether the animation uses clipping. Frames with clipping are too large to keep, so they are computed each time.
   */
  private isClipped = false;

  constructor(
    private readonly animation: Animation,
    private readonly appearance: SkeletonAppearance,
    private readonly drawer: SkeletonDrawer,
  ) {}

  /**
   * Writes the triangles at a time of the animation to `geometry`, interpolated between the two nearest frames. Returns
   * false if the frames of this animation can't be shared.
   */
  interpolate(time: number, geometry: SkeletonGeometry): boolean {
    if (this.isClipped) return false;
    const clampedTime = Math.min(time, this.animation.duration);
    const index = Math.floor(clampedTime * FRAMES_PER_SECOND);
    const frame = this.getFrame(index);
    const next = this.getFrame(index + 1);
    if (this.isClipped) return false;
    const start = this.timeOf(index);
    const length = this.timeOf(index + 1) - start;
    const ratio = length > 0 ? (clampedTime - start) / length : 0;
    geometry.count = 0;
    for (let i = 0; i < frame.count; i++) {
      const part = frame.parts[i];
      if (part instanceof UnclippedPart)
        geometry.nextPart(UnclippedPart, part.page, part.blend).interpolate(part, next.parts[i], ratio);
    }
    return true;
  }

  private timeOf(index: number): number {
    return Math.min(this.animation.duration, index / FRAMES_PER_SECOND);
  }

  private getFrame(index: number): SkeletonGeometry {
    const cached = this.frames[index];
    if (cached) return cached;
    const frame = new SkeletonGeometry();
    this.animation.apply(this.timeOf(index), this.drawer.resetPose());
    this.drawer.draw(this.appearance, frame);
    this.isClipped ||= frame.parts.some((part) => !(part instanceof UnclippedPart));
    if (this.isClipped) this.frames.length = 0;
    else this.frames[index] = frame;
    return frame;
  }
}
