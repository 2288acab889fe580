import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonFlood: CanyonFlood;
  }
}

/** Seconds in which the water rises and sinks once. */
const WAVE_PERIOD = 2.4;
/** Pixels by which the water rises and sinks. */
const WAVE_HEIGHT = 10;

/** Speed of rising bubbles in pixels per second. */
const BUBBLE_SPEED = 34;
/** y position at which bubbles vanish. */
const MAX_BUBBLE_Y = 580;
/** y position at which bubbles start again. */
const MIN_BUBBLE_Y = -140;

const sineWave = (time: number, seconds: number): number => Math.sin((2 * Math.PI * time) / seconds);

/** Animates the flooded canyon: waves, enemies who ride on them, bubbles, and a trembling umbrella. */
@RefClass
export class CanyonFlood extends BaseComponent {
  water: Node | null = null;
  umbrella: Node | null = null;
  surfers: Node[] = [];
  bubbles: Node[] = [];
  private time = 0;
  private restPositions: { readonly node: Node; readonly y: number; readonly angle: number }[] = [];

  override onLoad(): void {
    const { water, umbrella, surfers } = this;
    this.restPositions = [water, umbrella, ...surfers].flatMap((node) =>
      node ? { node, y: node.y, angle: node.angle } : [],
    );
  }

  override update(dt: number): void {
    this.time += dt;
    const { time, restPositions, water, umbrella, bubbles } = this;
    for (const [i, { node, y, angle }] of restPositions.entries()) {
      if (node === umbrella) node.angle = angle + 0.9 * sineWave(time, 0.21);
      else if (node === water) node.y = y + WAVE_HEIGHT * sineWave(time, WAVE_PERIOD);
      else {
        // The enemies bob one after another, and in the opposite direction to the water.
        node.y = y - 0.8 * WAVE_HEIGHT * sineWave(time + i / 3, WAVE_PERIOD);
        node.angle = angle + 3 * sineWave(time + i / 2, WAVE_PERIOD);
      }
    }
    for (const [i, bubble] of bubbles.entries()) {
      bubble.y += BUBBLE_SPEED * (1 + (i % 3) / 3) * dt;
      if (bubble.y > MAX_BUBBLE_Y) bubble.y = MIN_BUBBLE_Y;
    }
  }
}
