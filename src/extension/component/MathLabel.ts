import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MathLabel: MathLabel;
  }
}

/** Label that shows a number. It can also show a text instead. */
@RefClass
export class MathLabel extends Label {
  private _value = 0;

  get value(): number {
    return this._value;
  }

  set value(value: number) {
    this._value = value;
    this.showNumber(value);
  }

  /** Value for tweens that count up or down. The label shows it as a whole number. */
  get tempValue(): number {
    return this._value;
  }

  set tempValue(value: number) {
    this._value = value;
    this.showNumber(Math.round(value));
  }
}
