import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';

/** Seconds after which it has been read. */
const STAY = 3;

/** The word that a stage is passed. It lies over the victory, which goes on answering taps and takes it along at its end. */
@RefClass
export class HangupSectionPassView extends BaseView<{ tip: string }> {
  override skinName = 'hangup/prefabs/view/hangup_section_pass_view';
  override isPlayDefaultCloseSound = false;

  override get movingParts(): readonly Node[] {
    return [];
  }

  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
  }

  override updateView({ tip }: { tip: string }): void {
    this.label('lb_tip').string = tip;
    const stamp = this.part('model', GameSpine);
    stamp.play(stamp.defaultAnimation, false, true);
    this.later(STAY, this.close);
  }
}
