import { BaseView } from '#core/view/BaseView';
import { GuideOperationType } from '#define/Guide';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import type { GuideTarget } from './GuideEvaluator';
import { GuideLight } from './GuideLight';
import { GuideModule } from './GuideModule';
import { GuideTips1 } from './GuideTips1';
import type { GuideTouchArea } from './GuideTouchArea';

/** Height of the watchman above the lower edge of the screen. He stands just above the menu. */
const WATCHMAN_BOTTOM = 168;
/** Height of the watchman's speech. */
const SPEECH_HEIGHT = 172;
/** Height of the speech bubble above the light. */
const BUBBLE_HEIGHT = 104;
/**
 * Minimum height of the target above the lower edge of the screen. Below this height there is no room for the pointing
 * hand.
 */
const FINGER_SPACE = 180;
/** Height of the area at the top of the screen in which the guide's spotlight would cover the skip button. */
const SKIP_CORNER_HEIGHT = 150;
/** Pixels by which the hand extends to the side from the centre of the light. */
const HAND_REACH = 170;
/** Pixels by which the watchman is raised when he shines down, because the torch would otherwise cover his speech. */
const RAISED_WATCHMAN_OFFSET = 36;
/** x positions of the watchman (`figure`) and of his text (`words`) when he stands on the left. */
const LEFT_POSITIONS = { figure: -200, words: -48 };
/** x positions of the watchman (`figure`) and of his text (`words`) when he stands on the right. */
const RIGHT_POSITIONS = { figure: 200, words: -296 };

/** Shows a step: the night watchman's torch lights its target. Nothing else can be touched. */
@RefClass
export class GuideView extends BaseView<GuideTarget> {
  override readonly skinName = 'guide/prefabs/guide_view';
  override useDefaultAnimation = false;
  override isPlayDefaultCloseSound = false;

  private get light(): GuideLight {
    return this.component('bg_shell', GuideLight);
  }

  override init(root: Node): void {
    super.init(root);
    root.contains = (x, y) => {
      const { x: worldX, y: worldY } = root.toWorld(x, y);
      return this.light.area?.contains(worldX, worldY) === false;
    };
  }

  override addEvents(): void {
    this.onTap('skip_btn', () => GuideModule.Ins.skip());
    this.listen(this.root!, TouchEvent.Start, () => this.light.enlargeBriefly());
    const head = this.node('head');
    const nodAnimation = tween(head)
      .repeatForever(
        tween(head).to(0.8, { y: 226 }, { easing: 'inOutSine' }).to(0.8, { y: 230 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => nodAnimation.stop());
  }

  override updateView(target: GuideTarget): void {
    pointer.passTouchesThrough(this.root!);
    this.light.area = target.area;
    this.node('shell').active = target.tipTexts[1] !== undefined;
    this.component('lb_talk', RichText).string = target.tipTexts[1] ?? '';
    this.placeAll(target);
    // Places everything again after the layout, because the target of a newly opened page only gets its final position
    // then.
    this.runAfterLayout(() => this.placeAll(target));
  }

  private placeAll({ area, tipTexts: [bubbleText], guideType }: GuideTarget): void {
    area.updatePosition();
    this.placeWatchman(area);
    this.placeTips(area, bubbleText);
    this.placeSkipButton(area);
    this.placeFinger(area, guideType === GuideOperationType.EVENT_INTERACT ? 0.1 : 0.35);
    const debugArea = this.node('node_touch_debug');
    debugArea.setPosition(area.x, area.y);
    debugArea.setSize(area.rect.width, area.rect.height);
  }

  /**
   * Places the watchman on the side of the screen opposite the light. If his speech would still cover the light, he
   * stands above it.
   */
  private placeWatchman({ x, y, radius }: GuideTouchArea): void {
    const bottom = WATCHMAN_BOTTOM - this.root!.height / 2;
    const isAbove = y - radius < bottom + SPEECH_HEIGHT;
    this.node('shell').y = isAbove ? y + radius + BUBBLE_HEIGHT : bottom;
    const { figure, words } = x > 0 ? LEFT_POSITIONS : RIGHT_POSITIONS;
    const watchman = this.node('fig');
    watchman.setPosition(figure, isAbove ? RAISED_WATCHMAN_OFFSET : 0);
    watchman.scaleX = x > 0 ? 1 : -1;
    this.node('lb_talk').x = words;
  }

  /** Whether there is no room for a bubble above the light. */
  private isNearTop({ y, radius }: GuideTouchArea): boolean {
    return y + radius + BUBBLE_HEIGHT > this.root!.height / 2;
  }

  private placeTips(area: GuideTouchArea, bubbleText: string): void {
    const { x, radius } = area;
    const isBelow = this.isNearTop(area);
    const tips = this.component('tips1', GuideTips1);
    tips.node.y = (radius + 52) * (isBelow ? -1 : 1);
    tips.showText(bubbleText, x > 0, isBelow);
    this.node('node_guangquan').scale = radius / 100;
  }

  /** Moves the skip button to the other corner if the light is in its way. */
  private placeSkipButton({ x, y, radius }: GuideTouchArea): void {
    const isInCorner = x > 0 && y + radius + BUBBLE_HEIGHT > this.root!.height / 2 - SKIP_CORNER_HEIGHT;
    const widget = this.component('skip_btn', Widget);
    widget.left = isInCorner ? 14 : null;
    widget.right = isInCorner ? null : 14;
  }

  /**
   * Places the hand next to the light. The hand is mirrored if the edge of the screen would cut it off, and lies flat
   * if the light is near the upper or lower edge.
   */
  private placeFinger(area: GuideTouchArea, seconds: number): void {
    const { x, y, radius } = area;
    const isFlat = y < FINGER_SPACE - this.root!.height / 2 || this.isNearTop(area);
    const side = x + HAND_REACH > this.root!.width / 2 ? -1 : 1;
    const hand = this.node('node_shouzhi');
    hand.setPosition(side * radius * 0.28, isFlat ? 0 : radius * -0.3);
    hand.angle = side * (isFlat ? 84 : 34);
    hand.scaleX = side * Math.abs(hand.scaleX);
    this.node('node_guangquan2').scale = 0.3;
    this.animateTapping(this.node('finger'), seconds);
  }

  private animateTapping(finger: Node, seconds: number): void {
    this.stopTapping();
    finger.y = 0;
    const tapAnimation = tween(finger)
      .repeatForever(
        tween(finger).to(seconds, { y: -16 }, { easing: 'outQuad' }).to(seconds, { y: 0 }, { easing: 'inQuad' }),
      )
      .start();
    const removeCleanup = this.addCleanup(() => tapAnimation.stop());
    this.stopTapping = () => {
      tapAnimation.stop();
      removeCleanup();
    };
  }

  private stopTapping = () => {};
}
