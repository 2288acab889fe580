/*
 * Plays a short floating tip for a payment on a node that is hidden the rest of the time. A call
 * to `play` fills in the icon and the amount, puts the node back at its start and runs one tween,
 * which hides the node again at the end.
 */
import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CostTipsComponent: CostTipsComponent;
  }
}

/** Shows what was just paid: the cost rises from the place of the payment and fades out. */
@RefClass
export class CostTipsComponent extends BaseComponent {
  tweenNode: Node | null = null;
  costLabelNodeName = 'cost_label';
  costIconNodeName = 'cost_icon';
  originY = 0;
  targetY = 60;
  /** Duration in seconds. */
  tweenTime = 0.6;
  private runningTween: Tween | null = null;

  override onLoad(): void {
    if (this.tweenNode) this.tweenNode.active = false;
  }

  /**
   * Does nothing without a `tweenNode`. A missing icon or label node is skipped, and a missing
   * amount is shown as 0.
   */
  play({ type, code, num = 0 }: EntityRecord): void {
    const { tweenNode: node, originY, targetY, tweenTime } = this;
    if (!node) return;
    const icon = node.find(this.costIconNodeName)?.getComponent(GameSprite);
    const label = node.find(this.costLabelNodeName)?.getComponent(Label);
    icon?.replace(EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '');
    if (label) label.string = `-${NumberFormatUtils.formatNumStyle1(num)}`;
    // An earlier tween would otherwise go on moving the node, and its last step would hide the new
    // tip too soon.
    this.runningTween?.stop();
    Object.assign(node, { active: true, opacity: 255, y: originY });
    // With 0.6 seconds, the node rises the whole time, while the fade waits 0.36 seconds and then
    // takes 0.24, so both end together.
    this.runningTween = tween(node)
      .parallel(
        tween(node).to(tweenTime, { y: targetY }, { easing: 'outCubic' }),
        tween(node)
          .delay(tweenTime * 0.6)
          .to(tweenTime * 0.4, { opacity: 0 }),
      )
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
