import { ListView } from '#component/list/ListView';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { touchPoint } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import type { ValueChange } from './HeroUpgradeAttrItem';

/** Parts that the title goes before. */
const LATE = ['modelGroup', 'maskNode', 'starEffect', 'closeTips'];
/** Seconds after which the panel opens up, whatever became of its title. */
const PATIENCE = 2;

/** Seconds for which all that is told can be read. */
const READING = 1.4;

/**
 * Celebrates a step of growth: a big word, whoever has grown, then what is better now. When all is told a tap closes it, and soon it
 * goes by itself, unless there is a new skill to read about.
 */
export abstract class GrowthSuccessPanel<D> extends BasePanel<D> {
  override readonly isCelebration = true;
  override openSound = AudioConfig.LevelUp;
  private hasCome = false;
  private isRevealed = false;
  private hasNewSkill = false;
  private timer = 0;

  /** The backdrop fades in by itself. */
  override get movingParts(): readonly Node[] {
    return super.movingParts.filter(({ name }) => name !== 'backdrop');
  }

  override onOpenAnimationCompleted(): void {
    this.hasCome = true;
    this.playTitle();
  }

  override onClose(): void {
    this.hasCome = false;
    this.component('titleEffect', GameSpine).setCompleteListener(null);
  }

  private playTitle(): void {
    const title = this.component('titleEffect', GameSpine);
    title.node.renderable = true;
    title.setCompleteListener(() => this.reveal());
    title.play(title.defaultAnimation, false, true);
  }

  protected showGrowth(model: string, changes: readonly ValueChange[], hasNewSkill = false): void {
    this.hasNewSkill = hasNewSkill;
    this.isRevealed = false;
    this.isClickMaskerToClose = false;
    this.component('heroDynamicModel', HeroDynamicModel).model = model;
    this.component('attrs', ListView).dataProvider = [...changes];
    for (const name of [...LATE, 'titleEffect']) this.getElm(name)!.renderable = false;
    this.goOn(PATIENCE, this.reveal);
    // It stands there with somebody else's success.
    if (this.hasCome) this.playTitle();
  }

  private reveal(): void {
    if (this.isRevealed) return;
    this.isRevealed = true;
    for (const name of LATE) this.getElm(name)!.renderable = true;
    const [model, mask, changes] = ['modelGroup', 'maskNode', 'layoutGroup'].map((name) => this.getElm(name)!);
    model.opacity = 0;
    mask.height = 0;
    tween(model).to(0.1, { opacity: 255 }).start();
    tween(mask).to(0.4, { height: changes.height }, { easing: 'outCubic' }).start();
    this.component('heroDynamicModel', HeroDynamicModel).cheer();
    this.isClickMaskerToClose = true;
    this.onReveal();
    if (!this.hasNewSkill) this.goOn(READING, this.makeRoom);
  }

  /** Not while something lies over it. */
  private makeRoom(): void {
    if (touchPoint(this.root!)) this.closeByItself();
    else this.goOn(READING, this.makeRoom);
  }

  private goOn(seconds: number, next: () => void): void {
    this.stopTimer(this.timer);
    this.timer = this.later(seconds, next);
  }

  /** The hero stands there now. */
  protected onReveal(): void {}
}
