import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_JOB } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Workshop: Workshop;
  }
}

/** Where the worker stands in the morning and in the evening, and how far from him his paw comes down. */
const [MORNING, EVENING, REACH] = [-150, 130, -48];
/** From one piece to the next. */
const PITCH = 74;

/** Somebody stands behind a counter and works his way through the day: what lies on it is the time that he has left. */
@RefClass
export class Workshop extends BaseComponent {
  room!: GameSprite;
  counter!: GameSprite;
  basket!: GameSprite;
  worker!: GameSpine;
  /** The paw that he works with, before the counter, and what it throws up. */
  paw!: GameSpine;
  workEffect!: GameSpine;
  /** Says that nothing more goes in. */
  fullImg!: Node;
  snore!: Node;
  pieces: GameSprite[] = [];
  /** The folder with the pictures of his job. */
  private folder = '';
  private figure = '';
  private isDone: boolean | undefined;

  override onLoad(): void {
    // They keep time with one another, whichever is there first.
    for (const spine of [this.worker, this.paw, this.workEffect]) spine.setLoadCompletedHandle(() => this.act());
    this.paw.setEventListener(() => this.squeeze());
  }

  /** `effect` is the path of what his job throws up: its folder has a namesake with the pictures. */
  employ(figure: string, effect: string): void {
    const folder = `friendPet/ui/${effect.split('/').at(-2)}`;
    if (folder === this.folder && figure === this.figure) return;
    Object.assign(this, { folder, figure, isDone: undefined });
    this.room.replace(`${folder}/room`);
    this.counter.replace(`${folder}/counter`);
    const model = ResPathUtils.getCharacterPath(figure);
    this.worker.replace(model);
    this.paw.replace(model);
    this.workEffect.replace(effect);
  }

  /** How much of his day is over, 0 to 1. */
  set share(share: number) {
    const x = MORNING + (EVENING - MORNING) * share;
    for (const { node } of [this.worker, this.paw]) node.x = x;
    const hit = x + REACH;
    this.workEffect.node.x = hit;
    const done = share * this.pieces.length;
    this.pieces.forEach((piece, i) => {
      piece.node.x = hit + (i - done) * PITCH;
      piece.source = `${this.folder}/${i + 0.5 < done ? 'done' : 'raw'}`;
    });
    if (this.isDone === share >= 1) return;
    this.isDone = share >= 1;
    this.act();
  }

  /** 0 while there is nothing in it, 2 when it is full. */
  set gain(fullness: 0 | 1 | 2) {
    this.basket.source = `friendPet/ui/auto/mengchong_img_gouliang${fullness + 1}`;
  }

  /** Somebody takes what is in it. */
  tipBasket(): void {
    tween(this.basket.node)
      .to(0.16, { angle: 26 }, { easing: 'outQuad' })
      .to(0.4, { angle: 0 }, { easing: 'outBack' })
      .start();
  }

  /** What lies below the paw gives way. */
  private squeeze(): void {
    const { node } = this.pieces.find((piece) => Math.abs(piece.node.x - this.workEffect.node.x) <= PITCH / 2) ?? {};
    if (node)
      tween(node)
        .to(0.06, { scaleX: 1.12, scaleY: 0.7 })
        .to(0.3, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
        .start();
  }

  private act(): void {
    const isDone = this.isDone === true;
    this.paw.node.active = this.workEffect.node.active = !isDone;
    this.fullImg.active = this.snore.active = isDone;
    this.worker.play(isDone ? ROLE_JOB.DD : ROLE_JOB.GZ, true, true);
    if (isDone) return;
    this.paw.play(ROLE_JOB.SZ, true, true);
    this.workEffect.play('daiji', true, true);
  }
}
