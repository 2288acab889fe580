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

export interface RuleHelp {
  /** A module, or 100000 + the code of an activity. */
  readonly moduleId?: number;
  /** The lines themselves, for what has no module. */
  readonly content?: readonly string[];
  /** Where the help button stands. */
  readonly worldPos: Point;
}

/** From the button to the arrow, and from the arrow to the body. */
const arrowDistance = 43;
const bodyDistance = 9;
const halfScreen = 360;
/** A body whose button stands further out than this before its edge follows the button. */
const edgeRoom = 29;
const margin = 10;

/** The rules of a feature, in a bubble that points at the button that was tapped. */
@RefClass
export class CommonRulerHelperView extends BaseView<RuleHelp> {
  /** A long text scrolls in this height. */
  static readonly CONTENT_MAX_HEIGHT = 256;
  /** From so many characters on a text is long. */
  static readonly CONTENT_WORDS_LENGTH = 180;

  override skinName = 'resources/prefabs/view/common/commonRuleHelperView';

  /** It pops out of its button. */
  override get movingParts(): readonly Node[] {
    return [this.getElm('bubble')!];
  }

  override initRunData(): void {
    this.component('ScrollListView', ScrollView).scrollToTop();
  }

  override addEvents(): void {
    this.listen(this.button('touchNode'), BtnEventType.OnTouchStart, this.close);
    // A drag scrolls the text.
    this.listen(this.getElm('ScrollListView')!, TouchEvent.Tap, this.close);
    this.listen(UIMgr.Ins, UIEventType.Open, (_, [viewName]) => {
      if (viewName !== this.name && viewName !== 'PopMsgView') this.close();
    });
  }

  override updateView({ moduleId, content, worldPos }: RuleHelp): void {
    const lines = moduleId ? Json.parse(ModuleHelpLO.get(moduleId)?.content) : content;
    if (moduleId && !lines) PopMgr.Ins.show('找不到对应说明配置');
    this.updateContent(lines ?? []);
    this.place(worldPos);
  }

  updateContent(lines: readonly string[]): void {
    const label = this.label('rt_item');
    label.string = lines.map((line) => `${line}\n`).join('');
    const isLong = label.string.length > CommonRulerHelperView.CONTENT_WORDS_LENGTH;
    const scroll = this.component('ScrollListView', ScrollView);
    scroll.vertical = isLong;
    // The text ends with an empty line.
    scroll.node.height = isLong ? CommonRulerHelperView.CONTENT_MAX_HEIGHT : label.node.height - label.lineHeight;
  }

  /** Below the button, or above it where it is low on the screen. */
  private place(worldPos: Point): void {
    const { x, y } = this.root!.toLocal(worldPos.x, worldPos.y);
    const arrow = this.getElm('jiantou')!;
    const body = this.getElm('content_node')!;
    const half = UIMgr.Ins.getLayer(UILayerType.View).height / 2;
    const lowest = -(half - CommonRulerHelperView.CONTENT_MAX_HEIGHT - arrowDistance - arrow.height);
    const side = y < lowest ? 1 : -1;
    this.getElm('bubble')!.setPosition(x, y);
    arrow.setPosition(0, side * arrowDistance);
    arrow.setScale(1, -side);
    body.setAnchor(0.5, side > 0 ? 0 : 1);
    body.setPosition(middleOf(body.width / 2, x) - x, side * (arrowDistance + bodyDistance));
    this.afterLayout(() => this.component('scholar', Scholar).stand());
  }
}

/** The body stays in the middle unless its button lies near an edge of the screen. */
function middleOf(halfWidth: number, x: number): number {
  if (Math.abs(x) < halfWidth - edgeRoom) return 0;
  return Math.sign(x) * (halfScreen - halfWidth - margin);
}
