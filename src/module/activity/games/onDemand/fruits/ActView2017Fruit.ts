import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { _fruit_scale_f, type Fruit } from '#rules/games/FruitGame';
import { FRUITS } from '#rules/games/fruits';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView2017Fruit: ActView2017Fruit;
  }
}

/** Determines how strongly a hit squashes a fruit. */
const _fruit_scale_c = 0.05;
/** Minimum speed of a hit that squashes a fruit, in pixels per second. */
const MIN_HIT_SPEED = 140;
/** Speed of a hit from which a fruit is squashed as far as possible, in pixels per second. */
const MAX_HIT_SPEED = 900;
/** Seconds for which a fruit stays squashed after a hit. */
const SQUASH_TIME = 0.24;
/** Seconds for which a new fruit looks happy. */
const HAPPY_TIME = 0.9;
/** Seconds in which a merged fruit grows to its full size. */
const GROW_TIME = 0.16;

/** A fruit with a puppy's face. */
@RefClass
export class ActView2017Fruit extends BaseComponent {
  skin: GameSprite | null = null;
  face: GameSprite | null = null;
  private hitStrength = 0;
  private timeSinceHit = 0;
  private age = 0;
  private isNew = false;

  /**
   * Sets the type of the fruit. If `isNew` is true, the fruit was just merged, so it looks happy and grows to its full
   * size.
   */
  init(kind: number, isNew: boolean): void {
    const { name, size } = FRUITS[kind];
    this.skin!.source = `activity/ui/2017/ssy_img_${name}`;
    this.face!.node.scale = size / 200;
    this.isNew = isNew;
    this.age = isNew ? 0 : HAPPY_TIME;
    this.hitStrength = this.timeSinceHit = 0;
  }

  /** Squashes the fruit after a hit with `speed` pixels per second. */
  hit(speed: number): void {
    const strength = Math.min(1, (speed - MIN_HIT_SPEED) / (MAX_HIT_SPEED - MIN_HIT_SPEED));
    if (strength <= this.hitStrength * (1 - this.timeSinceHit / SQUASH_TIME)) return;
    this.hitStrength = strength;
    this.timeSinceHit = 0;
  }

  show({ x, y, angle, isAsleep }: Pick<Fruit, 'x' | 'y' | 'angle' | 'isAsleep'>, seconds: number): void {
    const { node } = this;
    this.age += seconds;
    this.timeSinceHit = Math.min(SQUASH_TIME, this.timeSinceHit + seconds);
    const squash =
      _fruit_scale_c *
      2 *
      this.hitStrength *
      Math.cos((this.timeSinceHit / SQUASH_TIME) * 1.5 * Math.PI) *
      (1 - this.timeSinceHit / SQUASH_TIME);
    const size = _fruit_scale_f * (this.isNew ? 0.78 + 0.22 * Math.min(1, this.age / GROW_TIME) : 1);
    node.setPosition(x, y);
    node.setScale(size * (1 + squash), size * (1 - squash));
    // Rotates the pictures instead of the node, so that a fruit is squashed vertically even after it has rolled.
    for (const { node: part } of [this.skin!, this.face!]) part.angle = angle;
    const expression = this.age < HAPPY_TIME ? 'happy' : isAsleep ? 'sleep' : 'bold';
    this.face!.source = `activity/ui/2017/face_${expression}`;
  }
}
