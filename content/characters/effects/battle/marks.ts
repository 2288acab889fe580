import { BuffPlace } from '#define/Buff';
import { type PairKey, spread, wave } from '../../rig/action';
import type { EffectPart } from '../effect';
import { beam, curl, dome, glow, ripple, spark } from './light';
import { stream } from './particles';
import { aim, bubble, chevron, flame, halo, hush, ice, plus, shield, star, vein } from './shapes';

// Marks of buffs that last for several rounds. Each is drawn relative to the point of the unit at which it is attached.

const LOOP_DURATION = 1.2;

const pulsing = (size: number, amount = 0.08) => ({
  size: spread(wave(LOOP_DURATION, LOOP_DURATION, amount * size, 0, size), (v) => [v, v]),
});
const bobbing: EffectPart['motion'] = { move: spread(wave(LOOP_DURATION, LOOP_DURATION / 2, 3), (v) => [0, v]) };

/** Path around the head. A mark is smaller while it is behind the head. */
const headOrbit = (lag: number, width: number, height: number): EffectPart['motion'] => {
  const steps = Array.from({ length: 9 }, (_, i) => ({
    time: (i * LOOP_DURATION) / 8,
    turn: (i / 8 + lag) * 2 * Math.PI,
  }));
  return {
    move: steps.map(({ time, turn }): PairKey => [time, Math.cos(turn) * width, Math.sin(turn) * height, 'linear']),
    size: steps.map(
      ({ time, turn }): PairKey => [time, 0.85 + Math.sin(turn) * 0.2, 0.85 + Math.sin(turn) * 0.2, 'linear'],
    ),
  };
};

/** Position of marks at the head. The life bar is above them. */
const HEAD_POSITION = [0, 32] as const;

const HEAD_MARKS: Record<string, EffectPart[]> = {
  buff_stun: [0, 1 / 3, 2 / 3].map((lag) => ({ drawing: star, at: HEAD_POSITION, motion: headOrbit(lag, 40, 10) })),
  buff_silence: [{ drawing: hush, at: [48, 34], motion: bobbing }],
  buff_taunt: [{ drawing: vein, at: [34, 40], motion: pulsing(0.8, 0.2) }],
  buff_focus: [{ drawing: aim, at: [34, 40], tint: '#FFE14A', motion: pulsing(0.7) }],
  buff_immunity: [
    { drawing: halo, at: HEAD_POSITION, motion: bobbing },
    ...stream(spark, LOOP_DURATION, { count: 3, width: 30, way: [40, 6], life: 0.5, size: 0.7, tint: '#FFF0A0' }),
  ],
};

const BODY_MARKS: Record<string, EffectPart[]> = {
  buff_freeze: [
    { drawing: ice, at: [0, 42] },
    ...stream(spark, LOOP_DURATION, { count: 3, width: 40, way: [20, 10], life: 0.5 }),
  ],
  buff_shield: [
    { drawing: glow, at: [0, -30], tint: '#7CCBF2', motion: pulsing(3, 0.03) },
    { drawing: dome, at: [0, -30], tint: '#CDEBFF', motion: pulsing(1.05, 0.03) },
  ],
  buff_poison: stream(bubble, LOOP_DURATION, {
    count: 5,
    width: 34,
    way: [10, -80],
    life: 0.6,
    size: 0.7,
    tint: '#B8F070',
    fade: 0.8,
  }),
  buff_burn: [-26, 24, 0].map((x, i) => ({
    drawing: flame,
    at: [x, 28 + i * 4],
    motion: {
      size: spread(wave(LOOP_DURATION, LOOP_DURATION / 3, 0.14, i * 0.13, 0.8), (v) => [0.75, v]),
      turn: wave(LOOP_DURATION, LOOP_DURATION / 2, 6, i * 0.2),
    },
  })),
  buff_guard: [{ drawing: shield, tint: '#FFC93C', at: [-36, 0], motion: pulsing(0.62) }],
  buff_rampart: [-44, 0, 44].map((x) => ({ drawing: shield, tint: '#B98BFF', at: [x, 0], motion: pulsing(0.7) })),
  buff_sunder: [
    { drawing: shield, tint: '#A9B2C2', at: [-36, 0], lean: -16, motion: pulsing(0.55) },
    { drawing: chevron, tint: '#FF7A5C', at: [-20, 12], lean: 180, motion: bobbing },
  ],
};

const FEET_MARKS: Record<string, EffectPart[]> = {
  buff_rage: [
    { drawing: beam, tint: '#FF5A3C', motion: pulsing(1.7, 0.05) },
    ...stream(chevron, LOOP_DURATION, { count: 3, width: 44, way: [-10, -90], life: 0.6, size: 0.8, tint: '#FF7A5C' }),
  ],
  buff_weaken: stream(chevron, LOOP_DURATION, {
    count: 4,
    width: 44,
    way: [-100, -20],
    life: 0.6,
    size: 0.9,
    tint: '#C9A8FF',
    lean: 180,
  }),
  buff_regeneration: stream(plus, LOOP_DURATION, {
    count: 4,
    width: 44,
    way: [-6, -80],
    life: 0.6,
    size: 1,
    tint: '#A8F070',
    fade: 0.7,
  }),
  buff_haste: [
    { drawing: ripple, tint: '#7FE8F0', motion: pulsing(1.1) },
    ...stream(curl, LOOP_DURATION, { count: 3, width: 20, way: [-4, -50], life: 0.6, size: 0.8, tint: '#7FE8F0' }),
  ],
};

const marksByPlace: readonly (readonly [BuffPlace, Record<string, EffectPart[]>])[] = [
  [BuffPlace.Head, HEAD_MARKS],
  [BuffPlace.Body, BODY_MARKS],
  [BuffPlace.Feet, FEET_MARKS],
];

export const MARKS: Record<string, EffectPart[]> = { ...HEAD_MARKS, ...BODY_MARKS, ...FEET_MARKS };

/** Returns the point of the unit at which a mark is attached. */
export function placeOf(mark: string): BuffPlace {
  const found = marksByPlace.find(([, marks]) => mark in marks);
  if (!found) throw new Error(`There is no mark "${mark}".`);
  return found[0];
}
