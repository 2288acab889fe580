import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FoodScale: FoodScale;
  }
}

/** Angle in degrees of the middle of a field on the dial. Field 0 is on the left. */
const getFieldAngle = (fieldIndex: number): number => 67.5 - 45 * fieldIndex;

/** Weighing scale whose needle shows the factor by which the food from an exchange is multiplied. */
@RefClass
export class FoodScale extends BaseComponent {
  load: Node | null = null;
  sitter: Node | null = null;
  needle: Node | null = null;

  private fieldIndex = 0;
  private activeTweens: Tween[] = [];
  private onDone = (): void => {};

  override onEnable(): void {
    this.fieldIndex = 0;
    this.swayAtField();
  }

  override onDisable(): void {
    this.stopTweens();
    this.onDone = () => {};
  }

  /** Swings the needle and stops it at a field of the dial, and then calls `onDone`. */
  swingToField(fieldIndex: number, onDone: () => void): void {
    const { needle, load, sitter } = this;
    this.stopTweens();
    this.fieldIndex = fieldIndex;
    this.onDone = onDone;
    if (!needle || !load || !sitter) return;
    AudioMgr.Ins.playSound(AudioConfig.Weigh);
    this.activeTweens = [
      tween(needle)
        .to(0.26, { angle: -80 }, { easing: 'inOutSine' })
        .to(0.3, { angle: 80 }, { easing: 'inOutSine' })
        .to(0.65, { angle: getFieldAngle(fieldIndex) }, { easing: 'outElastic' })
        .delay(0.1)
        .call(() => this.finish()),
      tween(load).by(0.12, { y: -12 }, { easing: 'outQuad' }).by(0.9, { y: 12 }, { easing: 'outElastic' }),
      tween(sitter)
        .to(0.12, { scaleX: 1.07, scaleY: 0.9 }, { easing: 'outQuad' })
        .to(0.9, { scaleX: 1, scaleY: 1 }, { easing: 'outElastic' }),
    ];
    for (const activeTween of this.activeTweens) activeTween.start();
  }

  /** Ends the swinging, early if the animation is still running, and calls `onDone`. */
  finish(): void {
    const { onDone } = this;
    this.onDone = () => {};
    this.swayAtField();
    onDone();
  }

  /** Keeps the needle at its field, where it sways slightly. */
  private swayAtField(): void {
    const { needle, load, sitter } = this;
    this.stopTweens();
    if (!needle || !load || !sitter) return;
    const angle = getFieldAngle(this.fieldIndex);
    needle.angle = angle;
    load.y = 0;
    sitter.setScale(1, 1);
    this.activeTweens = [
      tween(needle)
        .to(1.1, { angle: angle - 4 }, { easing: 'inOutSine' })
        .to(1.1, { angle }, { easing: 'inOutSine' })
        .repeatForever(),
      tween(sitter)
        .to(1.1, { scaleY: 1.015 }, { easing: 'inOutSine' })
        .to(1.1, { scaleY: 1 }, { easing: 'inOutSine' })
        .repeatForever(),
    ];
    for (const activeTween of this.activeTweens) activeTween.start();
  }

  private stopTweens(): void {
    for (const activeTween of this.activeTweens) activeTween.stop();
    this.activeTweens = [];
  }
}
