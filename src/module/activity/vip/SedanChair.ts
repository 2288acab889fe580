import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SedanChair: SedanChair;
  }
}

/** Maximum distance between two bearers, in pixels. */
const MAX_GAP = 180;
/** Length of the sedan chair's pole in pixels. */
const POLE_LENGTH = 520;
/** Distance from the middle to beyond the edge of the screen, in pixels. */
const OFFSCREEN_X = 470;
const RUN_TIME = 0.45;

/** The marshal's sedan chair. Each VIP level adds a bearer. Bearers run in and out. */
@RefClass
export class SedanChair extends BaseComponent {
  bearer1: Node | null = null;
  bearer2: Node | null = null;
  bearer3: Node | null = null;
  bearer4: Node | null = null;
  bearer5: Node | null = null;
  bearer6: Node | null = null;

  private get bearers(): Node[] {
    const { bearer1, bearer2, bearer3, bearer4, bearer5, bearer6 } = this;
    return [bearer1, bearer2, bearer3, bearer4, bearer5, bearer6].flatMap((bearer) => bearer ?? []);
  }

  /** Sets the number of bearers. */
  setBearerCount(num: number, isMoving = true): void {
    const gap = Math.min(MAX_GAP, POLE_LENGTH / Math.max(1, num - 1));
    this.bearers.forEach((bearer, i) => {
      const side = i % 2 ? 1 : -1;
      const isNeeded = i < num;
      if (!isNeeded && !bearer.active) return;
      if (!bearer.active) bearer.x = side * OFFSCREEN_X;
      bearer.active = true;
      const x = isNeeded ? (positionOf(i, num) - (num - 1) / 2) * gap : side * OFFSCREEN_X;
      tween(bearer)
        .to(isMoving ? RUN_TIME : 0, { x }, { easing: 'outCubic' })
        .call(() => {
          bearer.active = isNeeded;
        })
        .start();
    });
  }
}

/**
 * Returns how many bearers are to the left of bearer `i`. The first bearers stand in the middle, later ones at the
 * ends.
 */
function positionOf(i: number, num: number): number {
  const before = Array.from({ length: num }, (_, other) => other).filter((other) => orderOf(other) < orderOf(i));
  return before.length;
}

const orderOf = (i: number): number => (i % 2 ? i : -i);
