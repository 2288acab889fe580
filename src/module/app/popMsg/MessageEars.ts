import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { type Node, NodeEvent } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MessageEars: MessageEars;
  }
}

const EAR_SCALE = 0.36;
/** Vertical scale of a folded ear, which is hidden behind the message. */
const FOLDED_SCALE = 0.04;
/** Seconds between the appearance of the message and that of its ears. */
const EAR_DELAY = 0.06;
const WAG_ANGLE = 16;

/** Ears that pop up behind a message, and fold when it disappears. Messages about rewards also have a wagging tail. */
@RefClass
export class MessageEars extends Component {
  plate: Node | null = null;
  leftEar: Node | null = null;
  rightEar: Node | null = null;
  tail: Node | null = null;
  private tweens: Tween[] = [];

  /** Shows the ears. `duration` is the number of seconds until the message begins to disappear. */
  playEars(isGain: boolean, duration: number): void {
    const { leftEar, rightEar, tail } = this;
    this.reset();
    this.tail!.active = isGain;
    this.tweens = [leftEar!, rightEar!].map((ear) =>
      tween(ear)
        .delay(EAR_DELAY)
        .to(0.16, { scaleY: EAR_SCALE }, { easing: 'outBack' })
        .delay(duration - EAR_DELAY)
        .to(0.1, { scaleY: FOLDED_SCALE }, { easing: 'inQuad' })
        .start(),
    );
    if (!isGain) return;
    const wag = tween(tail!).to(0.09, { angle: WAG_ANGLE }, { easing: 'inOutSine' }).to(0.09, { angle: -WAG_ANGLE });
    this.tweens.push(tween(tail!).delay(0.2).repeat(3, wag).to(0.09, { angle: 0 }).start());
  }

  protected override attach(): void {
    this.plate!.on(NodeEvent.SizeChanged, this.placeEarsAndTail, this);
    this.placeEarsAndTail();
  }

  protected override detach(): void {
    this.plate!.off(NodeEvent.SizeChanged, this.placeEarsAndTail, this);
    this.reset();
  }

  private reset(): void {
    for (const motion of this.tweens) motion.stop();
    this.tweens = [];
    this.leftEar!.scaleY = this.rightEar!.scaleY = FOLDED_SCALE;
    this.tail!.angle = 0;
  }

  private placeEarsAndTail(): void {
    const { width, height } = this.plate!;
    const halfWidth = width / 2;
    this.leftEar!.setPosition(40 - halfWidth, height / 2 - 8);
    this.rightEar!.setPosition(halfWidth - 40, height / 2 - 8);
    this.tail!.setPosition(halfWidth - 8, 0);
  }
}
