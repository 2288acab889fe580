import { BasePopView } from '#core/tip/BasePopView';
import { fitText } from '#core/tip/fitText';
import { type Tooltip, TooltipType } from '#core/tip/TooltipMgr';
import { Mathf } from '#core/utils/Mathf';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const MAX_TEXT_WIDTH = 420;
const SCREEN_MARGIN = 12;
/** Seconds after which the tooltip closes by itself. */
const VISIBLE_SECONDS = 4;
/**
 * Tail of the tooltip's bubble. `x`: distance from the side of the bubble to the tip of the tail. `height`: height of
 * the tail.
 */
const BUBBLE_TAIL = { x: 24, height: 11 };

@RefClass
export class TooltipView extends BasePopView<Tooltip> {
  override skinName = ResPathUtils.getPrefabPath('view/tooltipView');
  private timer = 0;

  override addEvents(): void {
    this.listen(this.root!, TouchEvent.Start, this.close);
  }

  override updateView({ text, control, type }: Tooltip): void {
    const richText = this.component('rt_text', RichText);
    fitText(richText, text, MAX_TEXT_WIDTH);
    this.node('bubble').setSize(richText.node.width + 48, richText.node.height + 26 + BUBBLE_TAIL.height);
    this.placeBubble(control, type);

    const tip = this.node('tip');
    tip.scale = 0.8;
    tween(tip).to(0.16, { scale: 1 }, { easing: 'outBack' }).start();
    this.stopTimer(this.timer);
    this.timer = this.runLater(VISIBLE_SECONDS, this.close);
  }

  /**
   * Places the bubble above or below the control, depending on `type`, with the tail pointing at the control. If there
   * isn't enough space, the bubble moves to the other side.
   */
  private placeBubble(control: Node, type: TooltipType): void {
    const { width, height, safeTop, safeBottom } = engine.viewport;
    const bubble = this.node('bubble');
    const controlRect = control.worldRect();
    const middle = controlRect.x + controlRect.width / 2;
    const spaceAbove = height / 2 - safeTop - SCREEN_MARGIN - controlRect.y - controlRect.height;
    const spaceBelow = controlRect.y + height / 2 - safeBottom - SCREEN_MARGIN;
    const isAbove =
      type === TooltipType.Above ? spaceAbove >= Math.min(bubble.height, spaceBelow) : spaceBelow < bubble.height;
    const isMirrored = middle - BUBBLE_TAIL.x + bubble.width > width / 2 - SCREEN_MARGIN;
    const maxX = Math.max(0, width / 2 - SCREEN_MARGIN - bubble.width / 2);
    const x = middle + (isMirrored ? -1 : 1) * (bubble.width / 2 - BUBBLE_TAIL.x);
    const y = isAbove ? controlRect.y + controlRect.height + bubble.height / 2 : controlRect.y - bubble.height / 2;

    bubble.setScale(isMirrored ? -1 : 1, isAbove ? 1 : -1);
    this.node('rt_text').y = (isAbove ? BUBBLE_TAIL.height : -BUBBLE_TAIL.height) / 2;
    const tip = this.node('tip');
    const position = tip.parent!.toLocal(Mathf.clamp(x, -maxX, maxX), y);
    tip.setPosition(position.x, position.y);
  }
}
