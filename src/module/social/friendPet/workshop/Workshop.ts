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

/**
 * Horizontal values in pixels: position of the worker at the beginning of the work, its position at the end, and the
 * paw's distance from the worker.
 */
const [START_X, END_X, PAW_OFFSET] = [-150, 130, -48];
/** Distance between two work pieces on the counter. */
const PIECE_DISTANCE = 74;

/**
 * Workplace of a pet behind a counter. The finished and unfinished pieces on the counter show how much of the work time
 * has passed.
 */
@RefClass
export class Workshop extends BaseComponent {
  room!: GameSprite;
  counter!: GameSprite;
  basket!: GameSprite;
  worker!: GameSpine;
  /** The working paw in front of the counter. */
  paw!: GameSpine;
  /** Effect of the paw's work. */
  workEffect!: GameSpine;
  /** Sign that is shown when the work time is over. */
  fullImg!: Node;
  snore!: Node;
  pieces: GameSprite[] = [];
  /** Folder with the pictures of the workplace. */
  private folder = '';
  private figure = '';
  private isDone: boolean | undefined;

  override onLoad(): void {
    // Restarts all three animations when one has loaded, so that they stay in step.
    for (const spine of [this.worker, this.paw, this.workEffect])
      spine.setLoadCompletedHandle(() => this.updateAnimations());
    this.paw.setEventListener(() => this.squeezePiece());
  }

  /**
   * Shows the pet with the model `figure` at its workplace. The last folder in the path `effect` also selects the
   * pictures of the workplace.
   */
  setWorker(figure: string, effect: string): void {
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

  /** Elapsed part of the work time, 0 to 1. */
  set progress(ratio: number) {
    const x = START_X + (END_X - START_X) * ratio;
    for (const { node } of [this.worker, this.paw]) node.x = x;
    const pawX = x + PAW_OFFSET;
    this.workEffect.node.x = pawX;
    const doneCount = ratio * this.pieces.length;
    this.pieces.forEach((piece, i) => {
      piece.node.x = pawX + (i - doneCount) * PIECE_DISTANCE;
      piece.source = `${this.folder}/${i + 0.5 < doneCount ? 'done' : 'raw'}`;
    });
    if (this.isDone === ratio >= 1) return;
    this.isDone = ratio >= 1;
    this.updateAnimations();
  }

  /** Fill level of the basket: 0 is empty, 2 is full. */
  set basketLevel(level: 0 | 1 | 2) {
    this.basket.source = `friendPet/ui/auto/mengchong_img_gouliang${level + 1}`;
  }

  /** Tips the basket over when the pay is collected. */
  tipBasket(): void {
    tween(this.basket.node)
      .to(0.16, { angle: 26 }, { easing: 'outQuad' })
      .to(0.4, { angle: 0 }, { easing: 'outBack' })
      .start();
  }

  /** Squeezes the work piece below the paw. */
  private squeezePiece(): void {
    const { node } =
      this.pieces.find((piece) => Math.abs(piece.node.x - this.workEffect.node.x) <= PIECE_DISTANCE / 2) ?? {};
    if (node)
      tween(node)
        .to(0.06, { scaleX: 1.12, scaleY: 0.7 })
        .to(0.3, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
        .start();
  }

  private updateAnimations(): void {
    const isDone = this.isDone === true;
    this.paw.node.active = this.workEffect.node.active = !isDone;
    this.fullImg.active = this.snore.active = isDone;
    this.worker.play(isDone ? ROLE_JOB.NAP : ROLE_JOB.WORK, true, true);
    if (isDone) return;
    this.paw.play(ROLE_JOB.WORKING_PAW, true, true);
    this.workEffect.play('daiji', true, true);
  }
}
