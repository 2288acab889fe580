import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';

/** Seconds until the view closes by itself. */
const STAY = 3;
/** Seconds until the paw hits the ribbon, and pixels by which the ribbon moves down. */
const BLOW = 0.2;
const DENT = 6;

/** Message that a stage is passed. It lies over the victory view, lets taps through and closes together with it. */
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
