import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonFlood: CanyonFlood;
  }
}

/** Seconds per wave of the water, and how far it rises and sinks in pixels. */
const SWELL = 2.4;
const REACH = 10;

/** Speed of rising bubbles in pixels per second, and the heights at which they vanish and start again. */
const CLIMB = 34;
const SURFACE = 580;
const DEEP = -140;

const wave = (time: number, seconds: number): number => Math.sin((2 * Math.PI * time) / seconds);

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
      if (node === umbrella) node.angle = angle + 0.9 * wave(time, 0.21);
      else if (node === water) node.y = y + REACH * wave(time, SWELL);
      else {
        // The enemies bob one after another, and in the opposite direction to the water.
        node.y = y - 0.8 * REACH * wave(time + i / 3, SWELL);
        node.angle = angle + 3 * wave(time + i / 2, SWELL);
      }
    }
    for (const [i, bubble] of bubbles.entries()) {
      bubble.y += CLIMB * (1 + (i % 3) / 3) * dt;
      if (bubble.y > SURFACE) bubble.y = DEEP;
    }
  }
}
