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

const mostWidth = 420;
const margin = 12;
/** Seconds after which the tooltip closes by itself. */
const stay = 4;
/** `x`: distance from the bubble's side to the tip of its tail. `height`: height of the tail. */
const tail = { x: 24, height: 11 };

@RefClass
export class TooltipView extends BasePopView<Tooltip> {
  override skinName = ResPathUtils.getPrefabPath('view/tooltipView');
  private timer = 0;

  override addEvents(): void {
    this.listen(this.root!, TouchEvent.Start, this.close);
  }

  override updateView({ text, control, type }: Tooltip): void {
    const line = this.component('rt_text', RichText);
    fitText(line, text, mostWidth);
    this.getElm('bubble')!.setSize(line.node.width + 48, line.node.height + 26 + tail.height);
    this.place(control, type);

    const tip = this.getElm('tip')!;
    tip.scale = 0.8;
    tween(tip).to(0.16, { scale: 1 }, { easing: 'outBack' }).start();
    this.stopTimer(this.timer);
    this.timer = this.later(stay, this.close);
  }

  /**
   * Places the bubble so that its tail points at the middle of the control's edge. If there isn't enough space, the
   * bubble moves to the other side.
   */
  private place(control: Node, type: TooltipType): void {
    const { width, height, safeTop, safeBottom } = engine.viewport;
    const bubble = this.getElm('bubble')!;
    const opener = control.worldRect();
    const middle = opener.x + opener.width / 2;
    const above = height / 2 - safeTop - margin - opener.y - opener.height;
    const below = opener.y + height / 2 - safeBottom - margin;
    const isAbove = type === TooltipType.Above ? above >= Math.min(bubble.height, below) : below < bubble.height;
    const isMirrored = middle - tail.x + bubble.width > width / 2 - margin;
    const mostX = Math.max(0, width / 2 - margin - bubble.width / 2);
    const x = middle + (isMirrored ? -1 : 1) * (bubble.width / 2 - tail.x);
    const y = isAbove ? opener.y + opener.height + bubble.height / 2 : opener.y - bubble.height / 2;

    bubble.setScale(isMirrored ? -1 : 1, isAbove ? 1 : -1);
    this.getElm('rt_text')!.y = (isAbove ? tail.height : -tail.height) / 2;
    const tip = this.getElm('tip')!;
    const place = tip.parent!.toLocal(Mathf.clamp(x, -mostX, mostX), y);
    tip.setPosition(place.x, place.y);
  }
}
