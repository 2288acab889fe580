import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import type { Label } from '#engine/text/Label';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { ComponentListener } from '#extension/event/ComponentListener';
import type { Events } from '#extension/event/withEvents';
import { LongTouchEventType } from './events';
import { LongTouchComponent } from './LongTouchComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MultOptGroup: MultOptGroup;
  }
}

export enum MultOptGroupTypes {
  NumberChanged = 0,
}

/** Lets the player choose a number with buttons or by typing. */
@RefClass
export class MultOptGroup extends ComponentListener<
  Events<MultOptGroupTypes, { [MultOptGroupTypes.NumberChanged]: [num: number] }>
> {
  minBtn: GameButton | null = null;
  m10Btn: GameButton | null = null;
  m1Btn: GameButton | null = null;
  a1Btn: GameButton | null = null;
  a10Btn: GameButton | null = null;
  maxBtn: GameButton | null = null;
  tips: Label | null = null;
  eidtBox: EditBox | null = null;
  /** Step of the "+10" and "−10" buttons. */
  add = 10;

  private least = 1;
  private most = 1;
  private unit = 1;
  /** Number that was requested, before the limits are applied. The limits may be set later. */
  private wanted = 1;
  private told = 1;
  private limitText = '';
  private describe: ((num: number) => string) | null = null;

  get num(): number {
    return Math.max(this.least, Math.min(this.most, this.wanted));
  }
  set num(num: number) {
    this.wanted = Math.floor(num);
    this.redraw();
  }

  get min(): number {
    return this.least;
  }
  set min(min: number) {
    this.least = min;
    this.redraw();
  }

  get max(): number {
    return this.most;
  }
  set max(max: number) {
    this.most = max;
    this.redraw();
  }

  /** Step of the "+1" and "−1" buttons. */
  get step(): number {
    return this.unit;
  }
  set step(step: number) {
    this.unit = step;
    this.redraw();
  }

  /** Text shown instead of the tips when the maximum is chosen. */
  set maxTips(text: string) {
    this.limitText = text;
    this.redraw();
  }

  /** Returns the tip for the chosen number. */
  set decorateTipsFunc(describe: ((num: number) => string) | null) {
    this.describe = describe;
    this.redraw();
  }

  override onLoad(): void {
    const stepButtons: [GameButton | null, () => number][] = [
      [this.m10Btn, () => -this.add],
      [this.m1Btn, () => -this.step],
      [this.a1Btn, () => this.step],
      [this.a10Btn, () => this.add],
    ];
    for (const [button, change] of stepButtons) {
      if (!button) continue;
      const changeNum = () => {
        this.num += change();
      };
      button.addListener(BtnEventType.OnTouchTap, changeNum);
      const touch = button.getComponent(LongTouchComponent) ?? button.node.addComponent(LongTouchComponent);
      touch.addListener(LongTouchEventType.OnTouching, changeNum);
    }
    this.minBtn?.addListener(BtnEventType.OnTouchTap, () => {
      this.num = this.min;
    });
    this.maxBtn?.addListener(BtnEventType.OnTouchTap, () => {
      this.num = this.max;
    });
    this.eidtBox?.node.on(EditEvent.Ended, this.onTyped, this);
    this.redraw();
  }

  protected override dispose(): void {
    this.clearListeners();
  }

  private onTyped(): void {
    const text = this.eidtBox!.string.trim();
    const num = text === '' ? Number.NaN : Number(text);
    this.num = Number.isNaN(num) ? 1 : num;
  }

  private redraw(): void {
    const { num, tips, eidtBox } = this;
    if (eidtBox) eidtBox.string = String(num);
    if (tips) tips.string = (num >= this.most && this.limitText) || this.describe?.(num) || '';
    if (num === this.told) return;
    this.told = num;
    this.dispatchEvent(MultOptGroupTypes.NumberChanged, num);
  }
}
