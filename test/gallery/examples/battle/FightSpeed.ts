/*
 * Keeps one speed in step with a text box and a slider, and hands it to the fight frame by frame.
 * Both controls go through the `text` setter, which limits the value and updates the two of them.
 * Pausing leaves the speed as it is; it only makes `takeFrameSpeed` return 0, except for the
 * single frame that a step allows.
 */
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import { SLIDER_MOVED_EVENT, type Slider } from '#engine/form/Slider';
import { TouchEvent } from '#engine/input/Touch';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FightSpeed: FightSpeed;
  }
}

const MIN_SPEED = 0.1;
const MAX_SPEED = 2;

/** Event on the node when another speed has been chosen. */
export const SPEED_CHOSEN = 'speed-chosen';

/** Sets the speed of a fight, pauses it, or plays it frame by frame. */
@RefClass
export class FightSpeed extends BaseComponent {
  readonly rateText!: EditBox;
  readonly rateSlider!: Slider;
  readonly pauseBtn!: CommonButtonComponent;
  readonly stepBtn!: GameButton;
  private speed = 1;
  private isPaused = false;
  private isStepping = false;

  override onEnable(): void {
    this.listen(this.rateText.node, EditEvent.Ended, this.applyText);
    this.listen(this.rateSlider.node, SLIDER_MOVED_EVENT, this.applySlider);
    // Dragging changes the speed at once, but the event is sent only on release, so listeners
    // aren't called for each movement.
    for (const end of [TouchEvent.End, TouchEvent.Cancel]) this.listen(this.rateSlider.node, end, this.emitSpeed);
    this.listen(this.pauseBtn, BtnEventType.OnTouchTap, () => this.pause(!this.isPaused));
    this.listen(this.stepBtn, BtnEventType.OnTouchTap, this.playOneFrame);
  }

  /** The speed as text. Text that isn't a number counts as 1. */
  get text(): string {
    return this.rateText.string;
  }
  set text(text: string) {
    // Limits the value: 5 becomes 2 and -3 becomes 0.1. 0 counts as 1, because `||` replaces it.
    // Setting the text sends no event.
    const speed = Math.min(MAX_SPEED, Math.max(MIN_SPEED, Number(text) || 1));
    this.speed = Number(speed.toFixed(2));
    this.rateText.string = String(this.speed);
    // Uses the speed before rounding, so the slider isn't moved by the rounding while it is
    // dragged. A speed of 1 gives 0.9 / 1.9, about 0.47.
    this.rateSlider.progress = (speed - MIN_SPEED) / (MAX_SPEED - MIN_SPEED);
  }

  /** Returns the speed for this frame, 0 while paused. Call it once per frame. */
  takeFrameSpeed(): number {
    const isStopped = this.isPaused && !this.isStepping;
    // Uses up the step, so the next frame stands still again. A second call in the same frame
    // would already return 0.
    this.isStepping = false;
    return isStopped ? 0 : this.speed;
  }

  private applyText(): void {
    this.text = this.rateText.string;
    this.emitSpeed();
  }

  private applySlider(): void {
    // The reverse of the calculation in the setter: the middle of the slider, 0.5, gives 0.1 + 1.9
    // * 0.5 = 1.05.
    this.text = String(MIN_SPEED + (MAX_SPEED - MIN_SPEED) * this.rateSlider.progress);
  }

  private emitSpeed(): void {
    this.node.emit(SPEED_CHOSEN);
  }

  private pause(isPaused: boolean): void {
    this.isPaused = isPaused;
    this.pauseBtn.string = isPaused ? '继续' : '暂停';
  }

  private playOneFrame(): void {
    // Stepping also pauses a running fight, so that it stops after this one frame.
    this.pause(true);
    this.isStepping = true;
  }
}
