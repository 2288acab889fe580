/*
 * Builds looping effects for runners, keyed by file path, and a lamp effect that plays once. Each
 * runner effect joins the same air lines with flying objects that differ only in their icon.
 * `flashOpacity` gives the flying objects and the lamp's parts their visible spans, while the air
 * lines have their own fade because they show twice in a loop.
 */
import { circle, gradient, line, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { type BoneKeyframe, boneTracks } from '../rig/action';
import type { EffectPart } from './effect';

/**
 * Must leave room for the last flying object, which starts at 0.7 and is gone at 1.45.
 */
const LOOP_DURATION = 1.5;

/** Three objects of one kind that fly off a dog running to the right. The point 0, 0 is in front of the dog. */
const flyingObjects = (icon: string): EffectPart[] =>
  [0, 1, 2].map((i): EffectPart => {
    const start = i * 0.35;
    // Later objects start and end higher. For i = 2, the flight goes from y = -118 to y = -140.
    const [from, to] = [
      { x: -34, y: -66 - 26 * i, grow: 0.4 },
      { x: -112, y: -104 - 18 * i, turn: -70 },
    ];
    return {
      drawing: sticker(icon, 34 - 4 * i, 2.6),
      motion: boneTracks(LOOP_DURATION, [
        [0, 'linear', from],
        [start, 'linear', from],
        [start + 0.75, 'out', to],
        [LOOP_DURATION, 'linear', to],
      ]),
      fade: flashOpacity(start, start + 0.5, start + 0.75),
    };
  });

/** Lines of air behind a running dog. */
const airLines = (): EffectPart[] =>
  [0, 1, 2].map((i): EffectPart => {
    // Each line crosses twice in a loop. It jumps back to the right at `start + 0.51`, just after
    // its opacity has reached 0, so the jump isn't noticed. The second pass lasts until the loop
    // ends, so it is shorter for lines that start later.
    const start = i * 0.25;
    return {
      drawing: line('M-18 0H18', '#fff', 6),
      at: [-92 - (i % 2) * 8, -54 + i * 30],
      motion: boneTracks(LOOP_DURATION, [
        [0, 'linear', { x: 26 }],
        [start, 'linear', { x: 26 }],
        [start + 0.5, 'linear', { x: -18 }],
        [start + 0.51, 'jump', { x: 26 }],
        [LOOP_DURATION, 'linear', { x: -18 }],
      ]),
      fade: [
        [0, 0],
        [start + 0.1, 0.85],
        [start + 0.5, 0],
        [start + 0.7, 0.85],
        [LOOP_DURATION, 0],
      ],
    };
  });

/** Objects that fly off the runners in the training wheel, by the runner's profession. */
const ICONS_BY_PROFESSION = {
  zs: 'sweat-droplets',
  tk: 'dashing-away',
  ck: 'maple-leaf',
  fs: 'sparkles',
  fz: 'musical-notes',
  ss: 'feather',
} as const;

export const runnerEffects = (): Record<string, EffectPart[]> =>
  Object.fromEntries(
    Object.entries(ICONS_BY_PROFESSION).map(([name, icon]) => {
      // Names both the folder and the file, so `zs` gives
      // `guild/spine/ui_xunlianjidi_zs/ui_xunlianjidi_zs`.
      const effect = `ui_xunlianjidi_${name}`;
      return [`guild/spine/${effect}/${effect}`, [...airLines(), ...flyingObjects(icon)]];
    }),
  );

const lightRing = (radius: number) => circle(0, 0, radius, 'none', stroke('#FFF3A0', 11));

/** Light runs up a lamp's cable, and the lamp flashes. */
export function lampLighting(): EffectPart[] {
  const duration = 0.9;
  // The light reaches the lamp at this time, and the flash, ring and sparks start with it. It must
  // stay below 0.34, the fixed time until which the flash is fully visible.
  const arrivalTime = 0.24;
  const sparks = Array.from({ length: 8 }, (_, i): EffectPart => {
    const angle = (i / 8) * Math.PI * 2 + 0.4;
    // Gives the point at this distance along the spark's angle, so all keys of a spark lie on one
    // straight line: 20, 78, then 86 from the middle.
    const distance = (length: number) => ({ x: Math.cos(angle) * length, y: Math.sin(angle) * length });
    return {
      drawing: sparkle(i % 2 ? 13 : 20),
      motion: boneTracks(duration, [
        [0, 'linear', { ...distance(20), grow: 0.2 }],
        [arrivalTime, 'linear', { ...distance(20), grow: 0.2 }],
        [0.6, 'out', { ...distance(78), turn: 50 }],
        [duration, 'linear', { ...distance(86), grow: 0.3, turn: 70 }],
      ]),
      fade: flashOpacity(arrivalTime, 0.6, duration),
    };
  });
  // The light climbs from y = 92 to 22. It fades out within 0.06 of its arrival, under cover of
  // the flash.
  return [
    {
      drawing: [15, 10, 6].map((radius) => circle(0, 0, radius, '#FFFDE0', { opacity: 0.6 })).join(''),
      at: [0, 92],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.7 }],
        [arrivalTime, 'in', { y: -70, grow: 1.4 }],
        [duration, 'linear', { y: -70 }],
      ]),
      fade: flashOpacity(0, arrivalTime, arrivalTime + 0.06),
    },
    { drawing: circle(0, 0, 42, gradient(['#FFFFFF', '#FFF6C4'])), fade: flashOpacity(arrivalTime, 0.34, 0.62) },
    {
      drawing: lightRing(46),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.7 }],
        [arrivalTime, 'linear', { grow: 0.7 }],
        [duration, 'out', { grow: 1.8 }],
      ]),
      fade: flashOpacity(arrivalTime, 0.4, 0.75),
    },
    ...sparks,
  ];
}

/** Opacity keys: fully visible from `from` to `until`, then fading out until `end`. */
function flashOpacity(from: number, until: number, end: number): BoneKeyframe[] {
  // A part that is visible from time 0 gets no hidden key, because two keys at 0 would contradict
  // each other. `flashOpacity(0, 0.24, 0.3)` therefore starts with opacity 1.
  const start: BoneKeyframe[] = from > 0 ? [[0, 0]] : [];
  return [...start, [from, 1, 'jump'], [until, 1], [end, 0, 'out']];
}
