import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { DOUBLE_TAP, TouchEvent } from '#engine/input/Touch';
import type { EasingName } from '#engine/tween/easing';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '../audio/AudioMgr';
import { ComponentListener } from '../event/ComponentListener';
import type { Events } from '../event/withEvents';
import { ScaleModifier } from './ScaleModifier';

export enum BtnEventType {
  OnTouchStart,
  OnTouchEnd,
  OnTouchTap,
}

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameButton: GameButton;
  }
}

const pressedScale = 0.94;

export type BtnEvents = Events<BtnEventType, Record<BtnEventType, [button: GameButton]>>;

/** Makes its node tappable. */
@RefClass
export class GameButton extends ComponentListener<BtnEvents> {
  /** Whether the node shrinks while it is pressed. */
  Scale = true;
  /** Name of the sound that a press plays; empty for none. */
  PressSound = 'tap';
  /**
   * Whether every quick tap counts, for example on buttons for level-ups. Otherwise the second of two quick taps is
   * ignored, since the first one may have changed what the button does.
   */
  countsEveryTap = false;

  private squeeze: ScaleModifier | null = null;
  private motion: Tween | null = null;
  private isTouchable = false;
  private running = 0;
  private tappedAt = Number.NEGATIVE_INFINITY;

  /** Whether the action of a tap is still running. Further taps are ignored. */
  get isBusy(): boolean {
    return this.running > 0;
  }

  /** Ignores taps until the returned function is called. */
  lock(): () => void {
    let isUnlocked = false;
    this.running++;
    return () => {
      if (isUnlocked) return;
      isUnlocked = true;
      this.running--;
    };
  }

  protected override attach(): void {
    this.listenersChanged();
  }

  protected override detach(): void {
    this.setTouchable(false);
    this.motion?.stop();
    if (this.squeeze) this.squeeze.left = 1;
  }

  /** Touches pass through a button without listeners. */
  protected override listenersChanged(): void {
    if (this.enabledInHierarchy) this.setTouchable(this.listenerCount > 0);
  }

  protected override dispose(): void {
    this.clearListeners();
  }

  private setTouchable(on: boolean): void {
    if (this.isTouchable === on) return;
    this.isTouchable = on;
    const { node } = this;
    const addOrRemove = on ? node.on : node.off;
    addOrRemove.call(node, TouchEvent.Start, this.press, this);
    addOrRemove.call(node, TouchEvent.End, this.release, this);
    addOrRemove.call(node, TouchEvent.Cancel, this.relax, this);
    addOrRemove.call(node, TouchEvent.Tap, this.tap, this);
    if (!on) this.relax();
  }

  private press(): void {
    if (this.PressSound) AudioMgr.Ins.playSound(this.PressSound);
    if (this.Scale) this.squeezeTo(pressedScale, 0.06);
    this.dispatchEvent(BtnEventType.OnTouchStart, this);
  }

  private release(): void {
    this.relax();
    this.dispatchEvent(BtnEventType.OnTouchEnd, this);
  }

  private tap(): void {
    const now = clock.now();
    if (this.isBusy || (!this.countsEveryTap && now - this.tappedAt < DOUBLE_TAP * 1000)) return;
    this.tappedAt = now;
    this.dispatchEvent(BtnEventType.OnTouchTap, this);
  }

  private relax(): void {
    // A press may end before the first frame of its animation, so `factor` may still be 1.
    if (this.squeeze && (this.squeeze.left !== 1 || this.motion?.isRunning)) this.squeezeTo(1, 0.16, 'outBack');
  }

  private squeezeTo(factor: number, seconds: number, easing: EasingName = 'linear'): void {
    this.squeeze ??= new ScaleModifier(this.node);
    this.motion?.stop();
    this.motion = tween(this.squeeze).to(seconds, { left: factor }, { easing }).ownedBy(this).start();
  }
}
