/*
 * Translates `EaseType` into the tween engine's easing functions. Each enum value must be a key of
 * `easing`, since both methods use it as the index.
 */
import { type Easing, easing } from '#engine/tween/easing';

export enum EaseType {
  Linear = 'linear',
  InSine = 'inSine',
  OutSine = 'outSine',
  InCubic = 'inCubic',
  OutCubic = 'outCubic',
  OutQuart = 'outQuart',
  OutCirc = 'outCirc',
  OutBack = 'outBack',
  OutBounce = 'outBounce',
}

export class EaseUtils {
  /** Returns tween options with the given easing. */
  static GetEaseData(type: EaseType): { easing: Easing } {
    return { easing: easing[type] };
  }

  static GetEaseFun(type: EaseType): Easing {
    return easing[type];
  }
}
