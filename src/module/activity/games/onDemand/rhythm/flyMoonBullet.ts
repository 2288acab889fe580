import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { Note } from '#rules/games/rhythm';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    flyMoonBullet: flyMoonBullet;
  }
}

/** Vertical position where notes appear, in pixels. */
const START_Y = -20;
/** Vertical position of the ring in which the player has to hit the notes, in pixels. */
const RING_Y = -304;
/** Scale of a new note, relative to its scale at the ring. */
const START_SCALE = 0.42;
/**
 * Distance behind the ring over which a missed note fades out. A value of 1 is the distance from the start to the ring.
 */
const FADE_OUT_RATIO = 0.3;

/** A note that moves down the moonlight towards the ring. */
@RefClass
export class flyMoonBullet extends BaseComponent {
  icon: GameSprite | null = null;
  note!: Note;
  /** Speed of the note. A value of 1 means that the note reaches the ring after one second. */
  speed = 1;

  setIconType(note: Note): void {
    this.note = note;
    this.speed = 1 / note.flightTime;
    this.icon!.source = `activity/ui/17/note${note.voice}`;
  }

  /** Moves the note. Returns false when it has faded out. */
  move(now: number): boolean {
    const progress = 1 + (now - this.note.beat) * this.speed;
    const perspective = progress ** 1.5;
    this.node.y = START_Y + (RING_Y - START_Y) * perspective;
    this.node.scale = START_SCALE + (1 - START_SCALE) * perspective;
    this.node.opacity = 255 * Math.min(1, 6 * progress, 1 - (progress - 1) / FADE_OUT_RATIO);
    return progress < 1 + FADE_OUT_RATIO;
  }
}
