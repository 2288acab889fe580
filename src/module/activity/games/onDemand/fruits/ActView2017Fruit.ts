import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { _fruit_scale_f, type Fruit } from '#rules/games/Basket';
import { FRUITS } from '#rules/games/fruits';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView2017Fruit: ActView2017Fruit;
  }
}

/** How much a fruit squashes when it lands. */
const _fruit_scale_c = 0.05;
/** Pixels a second from which on it feels a blow, and those of a hard one. */
const SOFT = 140;
const HARD = 900;
/** Seconds that a blow is felt, and that somebody new is happy. */
const FELT = 0.24;
const JOY = 0.9;
/** Seconds in which it grows to its size. */
const GROWTH = 0.16;

/** A puppy in a fruit's skin. */
@RefClass
export class ActView2017Fruit extends BaseComponent {
  skin: GameSprite | null = null;
  face: GameSprite | null = null;
  private blow = 0;
  private felt = 0;
  private age = 0;
  private isNew = false;

  /** One that has just grown together is happy, and comes out of two smaller ones. */
  init(kind: number, isNew: boolean): void {
    const { name, size } = FRUITS[kind];
    this.skin!.source = `activity/ui/2017/ssy_img_${name}`;
    this.face!.node.scale = size / 200;
    this.isNew = isNew;
    this.age = isNew ? 0 : JOY;
    this.blow = this.felt = 0;
  }

  /** Something hit it with so many pixels a second. */
  hit(speed: number): void {
    const blow = Math.min(1, (speed - SOFT) / (HARD - SOFT));
    if (blow <= this.blow * (1 - this.felt / FELT)) return;
    this.blow = blow;
    this.felt = 0;
  }

  show({ x, y, angle, isAsleep }: Pick<Fruit, 'x' | 'y' | 'angle' | 'isAsleep'>, seconds: number): void {
    const { node } = this;
    this.age += seconds;
    this.felt = Math.min(FELT, this.felt + seconds);
    const squash =
      _fruit_scale_c * 2 * this.blow * Math.cos((this.felt / FELT) * 1.5 * Math.PI) * (1 - this.felt / FELT);
    const size = _fruit_scale_f * (this.isNew ? 0.78 + 0.22 * Math.min(1, this.age / GROWTH) : 1);
    node.setPosition(x, y);
    node.setScale(size * (1 + squash), size * (1 - squash));
    // Whoever is squashed is squashed from above, however far he has rolled.
    for (const { node: part } of [this.skin!, this.face!]) part.angle = angle;
    const mood = this.age < JOY ? 'happy' : isAsleep ? 'sleep' : 'bold';
    this.face!.source = `activity/ui/2017/face_${mood}`;
  }
}
