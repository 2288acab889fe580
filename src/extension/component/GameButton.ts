import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { DOUBLE_TAP_TIME, TouchEvent } from '#engine/input/Touch';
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

const PRESSED_SCALE = 0.94;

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

  private scaleModifier: ScaleModifier | null = null;
  private scaleTween: Tween | null = null;
  private isTouchable = false;
  private lockCount = 0;
  private lastTapTime = Number.NEGATIVE_INFINITY;

  /** Whether the action of a tap is still running. Further taps are ignored. */
  get isBusy(): boolean {
    return this.lockCount > 0;
  }

  /** Ignores taps until the returned function is called. */
  lock(): () => void {
    let isUnlocked = false;
    this.lockCount++;
    return () => {
      if (isUnlocked) return;
      isUnlocked = true;
      this.lockCount--;
    };
  }

  protected override attach(): void {
    this.onListenersChanged();
  }

  protected override detach(): void {
    this.setTouchable(false);
    this.scaleTween?.stop();
    if (this.scaleModifier) this.scaleModifier.factor = 1;
  }

  /** Touches pass through a button without listeners. */
  protected override onListenersChanged(): void {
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
    addOrRemove.call(node, TouchEvent.Start, this.onPress, this);
    addOrRemove.call(node, TouchEvent.End, this.onRelease, this);
    addOrRemove.call(node, TouchEvent.Cancel, this.restoreScale, this);
    addOrRemove.call(node, TouchEvent.Tap, this.onTap, this);
    if (!on) this.restoreScale();
  }

  private onPress(): void {
    if (this.PressSound) AudioMgr.Ins.playSound(this.PressSound);
    if (this.Scale) this.animateScale(PRESSED_SCALE, 0.06);
    this.dispatchEvent(BtnEventType.OnTouchStart, this);
  }

  private onRelease(): void {
    this.restoreScale();
    this.dispatchEvent(BtnEventType.OnTouchEnd, this);
  }

  private onTap(): void {
    const now = clock.now();
    if (this.isBusy || (!this.countsEveryTap && now - this.lastTapTime < DOUBLE_TAP_TIME * 1000)) return;
    this.lastTapTime = now;
    this.dispatchEvent(BtnEventType.OnTouchTap, this);
  }

  private restoreScale(): void {
    // Also checks whether the animation is running, because `factor` is still 1 if a press ends before the animation's
    // first frame.
    if (this.scaleModifier && (this.scaleModifier.factor !== 1 || this.scaleTween?.isRunning))
      this.animateScale(1, 0.16, 'outBack');
  }

  private animateScale(factor: number, seconds: number, easing: EasingName = 'linear'): void {
    this.scaleModifier ??= new ScaleModifier(this.node);
    this.scaleTween?.stop();
    this.scaleTween = tween(this.scaleModifier).to(seconds, { factor }, { easing }).ownedBy(this).start();
  }
}
