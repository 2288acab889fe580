import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '../audio/AudioMgr';
import { ComponentListener } from '../event/ComponentListener';
import type { Events } from '../event/listening';

export enum BtnEventType {
  OnTouchStart,
  OnTouchEnd,
  OnTouchTap,
}

declare module '#engine/layout/Parts' {
  interface Parts {
    GameButton: GameButton;
  }
}

const pressedScale = 0.94;

export type BtnEvents = Events<BtnEventType, Record<BtnEventType, [button: GameButton]>>;

/** Makes its node tappable. */
@RefClass
export class GameButton extends ComponentListener<BtnEvents> {
  /** Whether the node shrinks under the finger. */
  Scale = true;
  /** The sound of a press; none when empty. */
  PressSound = 'tap';

  private restScale: number | null = null;
  private motion: Tween | null = null;
  private running = 0;

  /** Whether what a tap began still runs: further taps do nothing. */
  get isBusy(): boolean {
    return this.running > 0;
  }

  /** Makes the button busy until the result is called. */
  hold(): () => void {
    let isOver = false;
    this.running++;
    return () => {
      if (isOver) return;
      isOver = true;
      this.running--;
    };
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Start, this.press, this);
    this.node.on(TouchEvent.End, this.release, this);
    this.node.on(TouchEvent.Cancel, this.relax, this);
    this.node.on(TouchEvent.Tap, this.tap, this);
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Start, this.press, this);
    this.node.off(TouchEvent.End, this.release, this);
    this.node.off(TouchEvent.Cancel, this.relax, this);
    this.node.off(TouchEvent.Tap, this.tap, this);
    this.motion?.stop();
    if (this.restScale !== null) this.node.scale = this.restScale;
    this.restScale = null;
  }

  protected override dispose(): void {
    this.clearListeners();
  }

  private press(): void {
    if (this.PressSound) AudioMgr.Ins.playSound(this.PressSound);
    if (this.Scale) {
      this.motion?.stop();
      this.restScale ??= this.node.scale;
      this.motion = tween(this.node)
        .to(0.06, { scale: this.restScale * pressedScale })
        .start();
    }
    this.dispatchEvent(BtnEventType.OnTouchStart, this);
  }

  private release(): void {
    this.relax();
    this.dispatchEvent(BtnEventType.OnTouchEnd, this);
  }

  private tap(): void {
    if (!this.isBusy) this.dispatchEvent(BtnEventType.OnTouchTap, this);
  }

  private relax(): void {
    if (this.restScale === null) return;
    this.motion?.stop();
    this.motion = tween(this.node)
      .to(0.16, { scale: this.restScale }, { easing: 'outBack' })
      .call(() => {
        this.restScale = null;
      })
      .start();
  }
}
