import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { Note } from '#rules/games/rhythm';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    flyMoonBullet: flyMoonBullet;
  }
}

/** Where notes appear, and the middle of the ring. */
const START = -20;
const RING = -304;
/** How large they are there, as a share of their size at the ring. */
const FAR = 0.42;
/** Whoever wasn't sung fades on this part of his way. */
const BEYOND = 0.3;

/** A note on its way down the moonlight. */
@RefClass
export class flyMoonBullet extends BaseComponent {
  icon: GameSprite | null = null;
  note!: Note;
  /** Parts of its way in a second. */
  speed = 1;

  setIconType(note: Note): void {
    this.note = note;
    this.speed = 1 / note.flight;
    this.icon!.source = `activity/ui/17/note${note.voice}`;
  }

  /** Gives false when it has gone. */
  fly(now: number): boolean {
    const way = 1 + (now - this.note.at) * this.speed;
    const near = way ** 1.5;
    this.node.y = START + (RING - START) * near;
    this.node.scale = FAR + (1 - FAR) * near;
    this.node.opacity = 255 * Math.min(1, 6 * way, 1 - (way - 1) / BEYOND);
    return way < 1 + BEYOND;
  }
}
