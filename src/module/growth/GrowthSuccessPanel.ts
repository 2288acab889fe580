import { ListView } from '#component/list/ListView';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { touchableCenter } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { CommonRewardView } from '../common/reward/CommonRewardView';
import type { ValueChange } from './HeroUpgradeAttrItem';

/** Nodes that appear after the title. */
const NODES_AFTER_TITLE = ['modelGroup', 'maskNode', 'starEffect', 'closeTips'];
/** Maximum number of seconds to wait for the title's animation before the content appears. */
const TITLE_TIMEOUT = 2;

/**
 * Celebrates an upgrade: shows the title, then the hero or gear and the changed values. After that a tap closes the
 * panel. It also closes by itself, unless there is a new skill to read about.
 */
export abstract class GrowthSuccessPanel<D> extends BasePanel<D> {
  override readonly isCelebration = true;
  override openSound = AudioConfig.LevelUp;
  private isFullyOpen = false;
  private isContentRevealed = false;
  private hasNewSkill = false;
  private timer = 0;

  /** The backdrop has a fade-in of its own. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  override onOpenAnimationCompleted(): void {
    this.isFullyOpen = true;
    this.playTitle();
  }

  override onClose(): void {
    this.isFullyOpen = false;
    this.component('titleEffect', GameSpine).setCompleteListener(null);
  }

  private playTitle(): void {
    const title = this.component('titleEffect', GameSpine);
    title.node.renderable = true;
    title.setCompleteListener(() => this.revealContent());
    title.play(title.defaultAnimation, false, true);
  }

  protected showUpgrade(model: string, changes: readonly ValueChange[], hasNewSkill = false): void {
    this.hasNewSkill = hasNewSkill;
    this.isContentRevealed = false;
    this.isClickMaskerToClose = false;
    this.component('heroDynamicModel', HeroDynamicModel).model = model;
    this.component('attrs', ListView).dataProvider = [...changes];
    for (const name of [...NODES_AFTER_TITLE, 'titleEffect']) this.node(name).renderable = false;
    this.scheduleNextStep(TITLE_TIMEOUT, this.revealContent);
    // The panel is already open with an earlier result, so no opening animation will start the title.
    if (this.isFullyOpen) this.playTitle();
  }

  private revealContent(): void {
    if (this.isContentRevealed) return;
    this.isContentRevealed = true;
    for (const name of NODES_AFTER_TITLE) this.node(name).renderable = true;
    const [model, mask, changes] = ['modelGroup', 'maskNode', 'layoutGroup'].map((name) => this.node(name));
    model.opacity = 0;
    mask.height = 0;
    tween(model).to(0.1, { opacity: 255 }).start();
    tween(mask).to(0.4, { height: changes.height }, { easing: 'outCubic' }).start();
    this.component('heroDynamicModel', HeroDynamicModel).cheer();
    this.isClickMaskerToClose = true;
    this.onContentRevealed();
    if (!this.hasNewSkill) this.scheduleNextStep(CommonRewardView.DEFAULT_COUNTDOWN_TIME, this.closeUnlessCovered);
  }

  /** Closes the panel, or tries again later while another view covers it. */
  private closeUnlessCovered(): void {
    if (touchableCenter(this.root!)) this.closeAutomatically();
    else this.scheduleNextStep(CommonRewardView.DEFAULT_COUNTDOWN_TIME, this.closeUnlessCovered);
  }

  private scheduleNextStep(seconds: number, next: () => void): void {
    this.stopTimer(this.timer);
    this.timer = this.runLater(seconds, next);
  }

  /** Called when the hero appears. */
  protected onContentRevealed(): void {}
}
