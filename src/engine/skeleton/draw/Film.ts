import type { Animation } from '../pose/Animation';
import { Drawing } from './Drawing';
import type { Outfit } from './Outfit';
import { PlannedPart } from './PlannedPart';
import type { Puppet } from './Puppet';

const framesPerSecond = 30;

/** Drawings of one animation at even steps, made when first needed and then shared by all who play it. */
export class Film {
  private readonly frames: Drawing[] = [];
  /** Clipped drawings are too large to keep: such an animation is drawn anew each time. */
  private isClipped = false;

  constructor(
    private readonly animation: Animation,
    private readonly outfit: Outfit,
    private readonly puppet: Puppet,
  ) {}

  /** Draws a moment from the two frames around it, if this animation can be shared. */
  show(time: number, drawing: Drawing): boolean {
    if (this.isClipped) return false;
    const moment = Math.min(time, this.animation.duration);
    const index = Math.floor(moment * framesPerSecond);
    const frame = this.frame(index);
    const next = this.frame(index + 1);
    if (this.isClipped) return false;
    const start = this.timeOf(index);
    const length = this.timeOf(index + 1) - start;
    const share = length > 0 ? (moment - start) / length : 0;
    drawing.count = 0;
    for (let i = 0; i < frame.count; i++) {
      const part = frame.parts[i];
      if (part instanceof PlannedPart) drawing.add(PlannedPart, part.page, part.blend).copy(part, next.parts[i], share);
    }
    return true;
  }

  private timeOf(index: number): number {
    return Math.min(this.animation.duration, index / framesPerSecond);
  }

  private frame(index: number): Drawing {
    const known = this.frames[index];
    if (known) return known;
    const frame = new Drawing();
    this.animation.apply(this.timeOf(index), this.puppet.rest());
    this.puppet.draw(this.outfit, frame);
    this.isClipped ||= frame.parts.some((part) => !(part instanceof PlannedPart));
    if (this.isClipped) this.frames.length = 0;
    else this.frames[index] = frame;
    return frame;
  }
}
