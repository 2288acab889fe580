import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';

/** Seconds until the view closes by itself. */
const CLOSE_DELAY = 3;
/** Seconds until the paw hits the ribbon. */
const IMPACT_DELAY = 0.2;
/** Pixels by which the paw's hit moves the ribbon down. */
const RIBBON_SHIFT = 6;

/** Message that a stage is passed. It lies over the victory view, lets taps through and closes together with it. */
@RefClass
export class HangupSectionPassView extends BaseView<{ tip: string }> {
  override readonly skinName = 'hangup/prefabs/view/hangup_section_pass_view';
  override isPlayDefaultCloseSound = false;
  override readonly isCelebration = true;

  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
  }

  override updateView({ tip }: { tip: string }): void {
    this.label('lb_tip').string = tip;
    const stampEffect = this.component('model', GameSpine);
    stampEffect.play(stampEffect.defaultAnimation, false, true);
    const impactTween = tween(this.node('plate'))
      .delay(IMPACT_DELAY)
      .to(0.04, { y: -RIBBON_SHIFT })
      .to(0.16, { y: 0 }, { easing: 'outBack' })
      .start();
    this.addCleanup(() => impactTween.stop());
    this.runLater(CLOSE_DELAY, this.close);
  }
}
