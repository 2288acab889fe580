import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';

/** Seconds after which it has been read. */
const STAY = 3;
/** Seconds until the paw lands, and how far the ribbon gives way. */
const BLOW = 0.2;
const DENT = 6;

/** The word that a stage is passed. It lies over the victory, which goes on answering taps and takes it along at its end. */
@RefClass
export class HangupSectionPassView extends BaseView<{ tip: string }> {
  override skinName = 'hangup/prefabs/view/hangup_section_pass_view';
  override isPlayDefaultCloseSound = false;
  override readonly isCelebration = true;

  override get movingParts(): readonly Node[] {
    return [];
  }

  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
  }

  override updateView({ tip }: { tip: string }): void {
    this.label('lb_tip').string = tip;
    const stamp = this.component('model', GameSpine);
    stamp.play(stamp.defaultAnimation, false, true);
    const blow = tween(this.getElm('plate')!)
      .delay(BLOW)
      .to(0.04, { y: -DENT })
      .to(0.16, { y: 0 }, { easing: 'outBack' })
      .start();
    this.addCleanup(() => blow.stop());
    this.later(STAY, this.close);
  }
}
