import { ModuleHelpLO } from '#config/tables/module';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { Json } from '#extension/collection/Json';
import { BtnEventType } from '#extension/component/GameButton';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { Scholar } from './Scholar';

export interface RuleHelpData {
  /** Module id, or 100000 + the code of an activity. */
  readonly moduleId?: number;
  /** Lines of text, for rules that belong to no module. */
  readonly content?: readonly string[];
  /** World position of the help button. */
  readonly worldPos: Point;
}

/** Distance in pixels from the button to the arrow. */
const ARROW_DISTANCE = 43;
/** Distance in pixels from the arrow to the bubble. */
const BUBBLE_DISTANCE = 9;
const HALF_SCREEN_WIDTH = 360;
/**
 * Minimum distance between the button and the edge of a centred bubble. If the button is closer to the edge, the bubble
 * moves to that side of the screen.
 */
const MIN_EDGE_DISTANCE = 29;
const SCREEN_MARGIN = 10;

/** Shows the rules of a feature in a bubble that points at the tapped button. */
@RefClass
export class CommonRulerHelperView extends BaseView<RuleHelpData> {
  /** Height in pixels of the text area if the text is long. Long texts scroll. */
  static readonly CONTENT_MAX_HEIGHT = 256;
  /** Maximum number of characters in a text that doesn't scroll. */
  static readonly CONTENT_WORDS_LENGTH = 180;

  override readonly skinName = 'resources/prefabs/view/common/commonRuleHelperView';

  /** Only the bubble is animated: it grows out of its button. */
  override get animatedNodes(): readonly Node[] {
    return [this.node('bubble')];
  }

  override initRunData(): void {
    this.component('ScrollListView', ScrollView).scrollToTop();
  }

  override addEvents(): void {
    this.listen(this.getButton('touchNode'), BtnEventType.OnTouchStart, this.close);
    // Only taps close the view, because a drag scrolls the text.
    this.listen(this.node('ScrollListView'), TouchEvent.Tap, this.close);
    this.listen(UIMgr.Ins, UIEventType.Open, (_, [viewName]) => {
      if (viewName !== this.name && viewName !== 'PopMsgView') this.close();
    });
  }

  override updateView({ moduleId, content, worldPos }: RuleHelpData): void {
    const lines = moduleId ? Json.parse(ModuleHelpLO.get(moduleId)?.content) : content;
    if (moduleId && !lines) PopMgr.Ins.show('找不到对应说明配置');
    this.updateContent(lines ?? []);
    this.positionBubble(worldPos);
  }

  updateContent(lines: readonly string[]): void {
    const label = this.label('rt_item');
    label.string = lines.map((line) => `${line}\n`).join('');
    const isLong = label.string.length > CommonRulerHelperView.CONTENT_WORDS_LENGTH;
    const scrollView = this.component('ScrollListView', ScrollView);
    scrollView.vertical = isLong;
    // A short text gets its own height, without the empty line at its end.
    scrollView.node.height = isLong ? CommonRulerHelperView.CONTENT_MAX_HEIGHT : label.node.height - label.lineHeight;
  }

  /** Places the bubble below the button, or above it if the button is low on the screen. */
  private positionBubble(worldPos: Point): void {
    const { x, y } = this.root!.toLocal(worldPos.x, worldPos.y);
    const arrow = this.node('jiantou');
    const bubbleBody = this.node('content_node');
    const halfHeight = UIMgr.Ins.getLayer(UILayerType.View).height / 2;
    const minButtonY = -(halfHeight - CommonRulerHelperView.CONTENT_MAX_HEIGHT - ARROW_DISTANCE - arrow.height);
    const verticalDirection = y < minButtonY ? 1 : -1;
    this.node('bubble').setPosition(x, y);
    arrow.setPosition(0, verticalDirection * ARROW_DISTANCE);
    arrow.setScale(1, -verticalDirection);
    bubbleBody.setAnchor(0.5, verticalDirection > 0 ? 0 : 1);
    bubbleBody.setPosition(
      bubbleCenterX(bubbleBody.width / 2, x) - x,
      verticalDirection * (ARROW_DISTANCE + BUBBLE_DISTANCE),
    );
    this.runAfterLayout(() => this.component('scholar', Scholar).standBelowBubble());
  }
}

/** Returns the x of the bubble's middle: 0, unless the button is near a side of the screen. */
function bubbleCenterX(halfWidth: number, x: number): number {
  if (Math.abs(x) < halfWidth - MIN_EDGE_DISTANCE) return 0;
  return Math.sign(x) * (HALF_SCREEN_WIDTH - halfWidth - SCREEN_MARGIN);
}
