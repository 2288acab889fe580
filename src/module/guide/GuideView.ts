import { BaseView } from '#core/view/BaseView';
import { GuideOperationType } from '#define/Guide';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import { GuideLight } from './GuideLight';
import { GuideModule } from './GuideModule';
import type { GuideSign } from './GuideTerms';
import { GuideTips1 } from './GuideTips1';
import type { GuideTouchArea } from './GuideTouchArea';

/** How far the watchman stands from the lower edge: right above the menu. */
const FLOOR = 168;
/** So high are his words, and the call over the light. */
const SPEECH = 172;
const CALL = 104;
/** Below this the finger has no room under its target. */
const LOW = 180;
/** Above this the button to skip may be in the way. */
const CORNER = 150;
/** So far does the hand reach from the middle of the light. */
const HAND = 170;
/** By so much higher he stands when he shines down: the torch would cover his words. */
const STEP = 36;
/** Where he stands, and where his words begin, when he stands at the left or at the right. */
const LEFT = { figure: -200, words: -48 };
const RIGHT = { figure: 200, words: -296 };

/** The night watchman's torch lights what has to be touched. Nothing else can be. */
@RefClass
export class GuideView extends BaseView<GuideSign> {
  override skinName = 'guide/prefabs/guide_view';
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
    this.listen(this.root!, TouchEvent.Start, () => this.light.flare());
    const head = this.getElm('head')!;
    const nod = tween(head)
      .repeatForever(
        tween(head).to(0.8, { y: 226 }, { easing: 'inOutSine' }).to(0.8, { y: 230 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => nod.stop());
  }

  override updateView(sign: GuideSign): void {
    pointer.passTouchesThrough(this.root!);
    this.light.area = sign.area;
    this.getElm('shell')!.active = sign.words[1] !== undefined;
    this.component('lb_talk', RichText).string = sign.words[1] ?? '';
    this.place(sign);
    // On a page that has just come the target may still have to find its place.
    this.afterLayout(() => this.place(sign));
  }

  private place({ area, words: [call], guideType }: GuideSign): void {
    area.follow();
    this.placeWatchman(area);
    this.placeTips(area, call);
    this.placeSkip(area);
    this.placeFinger(area, guideType === GuideOperationType.EVENT_INTERACT ? 0.1 : 0.35);
    const debug = this.getElm('node_touch_debug')!;
    debug.setPosition(area.x, area.y);
    debug.setSize(area.rect.width, area.rect.height);
  }

  /** He stands on the other side of the screen, and his words cover nothing that is lit. */
  private placeWatchman({ x, y, radius }: GuideTouchArea): void {
    const floor = FLOOR - this.root!.height / 2;
    const isAbove = y - radius < floor + SPEECH;
    this.getElm('shell')!.y = isAbove ? y + radius + CALL : floor;
    const { figure, words } = x > 0 ? LEFT : RIGHT;
    const watchman = this.getElm('fig')!;
    watchman.setPosition(figure, isAbove ? STEP : 0);
    watchman.scaleX = x > 0 ? 1 : -1;
    this.getElm('lb_talk')!.x = words;
  }

  /** Whether a light leaves no room over it. */
  private isHigh({ y, radius }: GuideTouchArea): boolean {
    return y + radius + CALL > this.root!.height / 2;
  }

  private placeTips(area: GuideTouchArea, call: string): void {
    const { x, radius } = area;
    const isBelow = this.isHigh(area);
    const tips = this.component('tips1', GuideTips1);
    tips.node.y = (radius + 52) * (isBelow ? -1 : 1);
    tips.say(call, x > 0, isBelow);
    this.getElm('node_guangquan')!.scale = radius / 100;
  }

  /** Out of the way of a light in its corner. */
  private placeSkip({ x, y, radius }: GuideTouchArea): void {
    const isInCorner = x > 0 && y + radius + CALL > this.root!.height / 2 - CORNER;
    const widget = this.component('skip_btn', Widget);
    widget.left = isInCorner ? 14 : null;
    widget.right = isInCorner ? null : 14;
  }

  /** The hand comes from the middle where the screen's edge would cut it off, and lies flat where it has no room below. */
  private placeFinger(area: GuideTouchArea, seconds: number): void {
    const { x, y, radius } = area;
    const isFlat = y < LOW - this.root!.height / 2 || this.isHigh(area);
    const side = x + HAND > this.root!.width / 2 ? -1 : 1;
    const hand = this.getElm('node_shouzhi')!;
    hand.setPosition(side * radius * 0.28, isFlat ? 0 : radius * -0.3);
    hand.angle = side * (isFlat ? 84 : 34);
    hand.scaleX = side * Math.abs(hand.scaleX);
    this.getElm('node_guangquan2')!.scale = 0.3;
    this.tapWith(this.getElm('finger')!, seconds);
  }

  private tapWith(finger: Node, seconds: number): void {
    this.stopTapping();
    finger.y = 0;
    const tapping = tween(finger)
      .repeatForever(
        tween(finger).to(seconds, { y: -16 }, { easing: 'outQuad' }).to(seconds, { y: 0 }, { easing: 'inQuad' }),
      )
      .start();
    const forget = this.addCleanup(() => tapping.stop());
    this.stopTapping = () => {
      tapping.stop();
      forget();
    };
  }

  private stopTapping = () => {};
}
