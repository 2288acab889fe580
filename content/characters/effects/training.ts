import { circle, gradient, line, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { type BoneKeyframe, boneTracks } from '../rig/action';
import type { EffectPart } from './effect';

const ROUND = 1.5;

/** Three objects of one kind that fly off a dog running to the right. The point 0, 0 is in front of the dog. */
const flying = (thing: string): EffectPart[] =>
  [0, 1, 2].map((i): EffectPart => {
    const start = i * 0.35;
    const [from, to] = [
      { x: -34, y: -66 - 26 * i, grow: 0.4 },
      { x: -112, y: -104 - 18 * i, turn: -70 },
    ];
    return {
      drawing: sticker(thing, 34 - 4 * i, 2.6),
      motion: boneTracks(ROUND, [
        [0, 'linear', from],
        [start, 'linear', from],
        [start + 0.75, 'out', to],
        [ROUND, 'linear', to],
      ]),
      fade: flash(start, start + 0.5, start + 0.75),
    };
  });

/** Lines of air behind a running dog. */
const rush = (): EffectPart[] =>
  [0, 1, 2].map((i): EffectPart => {
    const start = i * 0.25;
    return {
      drawing: line('M-18 0H18', '#fff', 6),
      at: [-92 - (i % 2) * 8, -54 + i * 30],
      motion: boneTracks(ROUND, [
        [0, 'linear', { x: 26 }],
        [start, 'linear', { x: 26 }],
        [start + 0.5, 'linear', { x: -18 }],
        [start + 0.51, 'jump', { x: 26 }],
        [ROUND, 'linear', { x: -18 }],
      ]),
      fade: [
        [0, 0],
        [start + 0.1, 0.85],
        [start + 0.5, 0],
        [start + 0.7, 0.85],
        [ROUND, 0],
      ],
    };
  });

/** Objects that fly off the runners in the training wheel, by the runner's profession. */
const RUNNERS = {
  zs: 'sweat-droplets',
  tk: 'dashing-away',
  ck: 'maple-leaf',
  fs: 'sparkles',
  fz: 'musical-notes',
  ss: 'feather',
} as const;

export const runnerEffects = (): Record<string, EffectPart[]> =>
  Object.fromEntries(
    Object.entries(RUNNERS).map(([name, thing]) => {
      const effect = `ui_xunlianjidi_${name}`;
      return [`guild/spine/${effect}/${effect}`, [...rush(), ...flying(thing)]];
    }),
  );

const ring = (radius: number) => circle(0, 0, radius, 'none', stroke('#FFF3A0', 11));

/** Light runs up a lamp's cable, and the lamp flashes. */
export function lampLit(): EffectPart[] {
  const duration = 0.9;
  const arrives = 0.24;
  const sparks = Array.from({ length: 8 }, (_, i): EffectPart => {
    const angle = (i / 8) * Math.PI * 2 + 0.4;
    const far = (length: number) => ({ x: Math.cos(angle) * length, y: Math.sin(angle) * length });
    return {
      drawing: sparkle(i % 2 ? 13 : 20),
      motion: boneTracks(duration, [
        [0, 'linear', { ...far(20), grow: 0.2 }],
        [arrives, 'linear', { ...far(20), grow: 0.2 }],
        [0.6, 'out', { ...far(78), turn: 50 }],
        [duration, 'linear', { ...far(86), grow: 0.3, turn: 70 }],
      ]),
      fade: flash(arrives, 0.6, duration),
    };
  });
  return [
    {
      drawing: [15, 10, 6].map((radius) => circle(0, 0, radius, '#FFFDE0', { opacity: 0.6 })).join(''),
      at: [0, 92],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.7 }],
        [arrives, 'in', { y: -70, grow: 1.4 }],
        [duration, 'linear', { y: -70 }],
      ]),
      fade: flash(0, arrives, arrives + 0.06),
    },
    { drawing: circle(0, 0, 42, gradient(['#FFFFFF', '#FFF6C4'])), fade: flash(arrives, 0.34, 0.62) },
    {
      drawing: ring(46),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.7 }],
        [arrives, 'linear', { grow: 0.7 }],
        [duration, 'out', { grow: 1.8 }],
      ]),
      fade: flash(arrives, 0.4, 0.75),
    },
    ...sparks,
  ];
}

/** Opacity keys: fully visible from `from` to `until`, then fading out until `end`. */
function flash(from: number, until: number, end: number): BoneKeyframe[] {
  const start: BoneKeyframe[] = from > 0 ? [[0, 0]] : [];
  return [...start, [from, 1, 'jump'], [until, 1], [end, 0, 'out']];
}
