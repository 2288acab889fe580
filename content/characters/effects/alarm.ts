import { at, gradient, INK, ink, line, path, rect } from '../../art/core';
import { bigWord, label } from '../../art/lettering';
import { boneTracks } from '../rig/action';
import type { Point } from '../rig/figure';
import { appearAt, type EffectPart } from './effect';

/** A word, and the horizontal distance of its middle from the middle of the screen. */
type AlarmWord = readonly [text: string, x: number];

const TILT_DEGREES = 2;
const SLOPE = Math.tan((TILT_DEGREES * Math.PI) / 180);
const BARK_DISTANCE = 116;
/** Number of times that the warning “汪！” (woof) is repeated on one piece of tape. */
const BARK_COUNT = 5;

/** Barrier tape with “汪！” (woof) as its warning. */
function barrierTape() {
  const left = (-BARK_COUNT * BARK_DISTANCE) / 2;
  const barks = Array.from({ length: BARK_COUNT }, (_, i) => {
    const x = left + i * BARK_DISTANCE;
    const stripes = [66, 86].map((shift) => path(`M${x + shift} 17l15 -34h12l-15 34Z`, INK)).join('');
    return at(x + 32, 0, label('汪！', 26, INK, INK, 1)) + stripes;
  });
  const edge = `M${left} -18H${-left}M${left} 18H${-left}`;
  return (
    rect(left, -12, BARK_COUNT * BARK_DISTANCE, 36, 0, INK, { opacity: 0.3 }) +
    rect(left - 1, -18, BARK_COUNT * BARK_DISTANCE + 2, 36, 0, gradient(['#FFE06A', '#FDB022'])) +
    barks.join('') +
    line(edge, INK, 4, { 'stroke-linecap': 'butt' })
  );
}

/** The tape shoots in from the right and keeps moving to the left. */
function movingTape(y: number, duration: number): EffectPart[] {
  const drawing = barrierTape();
  const offsetAlongTape = (x: number) => ({ x, y: -x * SLOPE });
  return [-1, 0, 1].map((i) => {
    const x = i * BARK_COUNT * BARK_DISTANCE;
    return {
      drawing,
      at: [x, y - x * SLOPE],
      lean: -TILT_DEGREES,
      motion: boneTracks(duration, [
        [0, 'linear', offsetAlongTape(1300)],
        [0.2, 'out', 0],
        [duration, 'linear', offsetAlongTape(-BARK_DISTANCE * duration)],
      ]),
    };
  });
}

/** Upright ear of an alarmed dog. */
const alertEar = () =>
  path('M-16 26C-30 -14 -34 -78 -18 -108C22 -84 56 -26 66 12Z', gradient(['#F9B45E', '#E08934']), ink()) +
  path('M2 12C-8 -14 -14 -52 -9 -76C16 -54 40 -14 48 12Z', '#F7A79B');

/** Words slam down on barrier tape one after another, and dog ears rise behind them. */
export function alarm(words: readonly AlarmWord[], size: number, duration: number): EffectPart[] {
  const slamDuration = 0.12;
  const ears = [-1, 1].map((side): EffectPart => {
    const hiddenPose = { y: 90, grow: 0.5 };
    const earPosition: Point = [side * 214, -46];
    return {
      drawing: at(0, 0, alertEar(), [-side * 1.1, 1.1]),
      at: earPosition,
      motion: boneTracks(duration, [
        [0, 'linear', hiddenPose],
        [0.34, 'linear', hiddenPose],
        [0.48, 'back', 0],
        [0.56, 'smooth', side * 7],
        [0.66, 'smooth', side * -3],
        [0.76, 'smooth', 0],
      ]),
      fade: appearAt(0.34),
    };
  });
  const letters = words.map(([text, x], i): EffectPart => {
    const start = 0.04 + i * slamDuration;
    return {
      drawing: bigWord(text, size, undefined, 3),
      at: [x, 0],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 2 }],
        [start, 'linear', { grow: 2 }],
        [start + slamDuration, 'in', { squash: 0.08 }],
        [start + slamDuration + 0.08, 'out', { squash: -0.04 }],
        [start + slamDuration + 0.18, 'smooth', 0],
        [0.62, 'smooth', 0],
        [0.7, 'out', { grow: 1.07 }],
        [0.84, 'smooth', 0],
      ]),
      fade: [
        [0, 0],
        [start, 0],
        [start + slamDuration * 0.7, 1],
      ],
    };
  });
  return [...ears, ...movingTape(112, duration), ...letters];
}
