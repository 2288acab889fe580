import { ListView } from '#component/list/ListView';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import type { ValueChange } from './HeroUpgradeAttrItem';

/** Parts that the title goes before. */
const LATE = ['modelGroup', 'maskNode', 'starEffect', 'closeTips'];
/** Seconds after which the panel opens up, whatever became of its title. */
const PATIENCE = 2;

/** Celebrates a step of growth: a big word, whoever has grown, then what is better now. A tap closes it when all is told. */
export abstract class GrowthSuccessPanel<D> extends BasePanel<D> {
  override readonly isCelebration = true;
  override openSound = AudioConfig.LevelUp;
  private isRevealed = false;

  /** The backdrop fades in by itself. */
  override get movingParts(): readonly Node[] {
    return super.movingParts.filter(({ name }) => name !== 'backdrop');
  }

  override onOpenAnimationCompleted(): void {
    const title = this.part('titleEffect', GameSpine);
    title.node.renderable = true;
    title.setCompleteListener(() => this.reveal());
    title.play(title.defaultAnimation, false, true);
  }

  override onClose(): void {
    this.part('titleEffect', GameSpine).setCompleteListener(null);
  }

  protected showGrowth(model: string, changes: readonly ValueChange[]): void {
    this.isRevealed = false;
    this.isClickMaskerToClose = false;
    this.part('heroDynamicModel', HeroDynamicModel).model = model;
    this.part('attrs', ListView).dataProvider = [...changes];
    for (const name of [...LATE, 'titleEffect']) this.getElm(name)!.renderable = false;
    this.later(PATIENCE, this.reveal);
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
    this.part('heroDynamicModel', HeroDynamicModel).cheer();
    this.isClickMaskerToClose = true;
    this.onReveal();
  }

  /** The hero stands there now. */
  protected onReveal(): void {}
}
