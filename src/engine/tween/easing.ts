/**
 * Builds easing curves, which turn the passed ratio of a step into the ratio of its change. Apart
 * from the linear one, a curve is written once, and easeOut and easeInOut derive its other forms
 * by mirroring. Bounce is written in its "out" form, so its "in" form is the mirrored one.
 */
export type Easing = (ratio: number) => number;

const { sin, cos, sqrt, PI } = Math;

const power =
  (exponent: number): Easing =>
  (t) =>
    t ** exponent;
const sine: Easing = (t) => 1 - cos((t * PI) / 2);
/**
 * The formula alone would start at 2 ** −10, about 0.001, instead of 0.
 */
const expo: Easing = (t) => (t === 0 ? 0 : 2 ** (10 * t - 10));
const circ: Easing = (t) => 1 - sqrt(1 - t * t);
const back: Easing = (t) => t * t * (2.70158 * t - 1.70158);
const elastic: Easing = (t) => (t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * sin(((t * 10 - 10.75) * 2 * PI) / 3));

/**
 * Four parabolas in a row. The first reaches 1 at t = 1 / 2.75, because 7.5625 is 2.75 squared.
 */
const bounceOut: Easing = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
};

const easeOut =
  (ease: Easing): Easing =>
  (t) =>
    1 - ease(1 - t);
/**
 * Runs the curve at double speed, then its mirror image. For a square, 0.75 gives 1 − 0.25 / 2 =
 * 0.875.
 */
const easeInOut =
  (ease: Easing): Easing =>
  (t) =>
    t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

/** Standard easing curves from 0 to 1. "back" and "elastic" leave this range in between. */
export const easing = {
  linear: (t: number) => t,
  inSine: sine,
  outSine: easeOut(sine),
  inOutSine: easeInOut(sine),
  inQuad: power(2),
  outQuad: easeOut(power(2)),
  inOutQuad: easeInOut(power(2)),
  inCubic: power(3),
  outCubic: easeOut(power(3)),
  inOutCubic: easeInOut(power(3)),
  inQuart: power(4),
  outQuart: easeOut(power(4)),
  inOutQuart: easeInOut(power(4)),
  inQuint: power(5),
  outQuint: easeOut(power(5)),
  inOutQuint: easeInOut(power(5)),
  inExpo: expo,
  outExpo: easeOut(expo),
  inOutExpo: easeInOut(expo),
  inCirc: circ,
  outCirc: easeOut(circ),
  inOutCirc: easeInOut(circ),
  inBack: back,
  outBack: easeOut(back),
  inOutBack: easeInOut(back),
  inElastic: elastic,
  outElastic: easeOut(elastic),
  inOutElastic: easeInOut(elastic),
  inBounce: easeOut(bounceOut),
  outBounce: bounceOut,
  inOutBounce: easeInOut(easeOut(bounceOut)),
} satisfies Record<string, Easing>;

export type EasingName = keyof typeof easing;
