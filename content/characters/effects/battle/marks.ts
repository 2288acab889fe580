/*
 * Keeps looping drawings in three tables, for the head, the body and the feet, merges them into
 * BUFF_MARKS, and finds through buffPlaceOf which table a mark belongs to. The table decides from
 * which point the coordinates of a mark count, so a mark that moves to another table needs new
 * positions too. Motions and particle streams take their times from LOOP_DURATION, so that the
 * parts of a mark repeat together.
 */
import { BuffEffectPosition } from '#define/Buff';
import { type PointKeyframe, sineKeyframes, toPointKeyframes } from '../../rig/action';
import type { EffectPart } from '../effect';
import { glow, groundRing, lightBeam, protectiveBubble, spark, windCurl } from './lightShapes';
import { particleStream } from './particles';
import {
  angerSymbol,
  bubble,
  chevron,
  crosshair,
  flame,
  halo,
  iceBlock,
  plus,
  shield,
  silenceBubble,
  star,
} from './shapes';

// This file creates the marks of buffs that last several rounds. A mark is drawn relative to the point of the unit at
// which it is attached.

const LOOP_DURATION = 1.2;

/**
 * The swing is a share of the size, so that large and small drawings pulse alike: pulsing(0.8,
 * 0.2) asks for a swing of 0.16, pulsing(3, 0.03) for 0.09.
 */
const pulsing = (size: number, amount = 0.08) => ({
  size: toPointKeyframes(sineKeyframes(LOOP_DURATION, LOOP_DURATION, amount * size, 0, size), (v) => [v, v]),
});
/**
 * The period is half a loop, so the mark is back at its starting height when the loop repeats. A
 * period that does not divide LOOP_DURATION would make it jump.
 */
const bobbing: EffectPart['motion'] = {
  move: toPointKeyframes(sineKeyframes(LOOP_DURATION, LOOP_DURATION / 2, 3), (v) => [0, v]),
};

/** Movement of a mark around the head. The mark is smaller while it is behind the head. */
const headOrbit = (lag: number, width: number, height: number): EffectPart['motion'] => {
  // Nine steps enclose eight equal parts of the turn. The last lies a full turn after the first
  // and has the same pose, which closes the loop. A lag of 1 / 3 starts 120 degrees further on.
  const steps = Array.from({ length: 9 }, (_, i) => ({
    time: (i * LOOP_DURATION) / 8,
    turn: (i / 8 + lag) * 2 * Math.PI,
  }));
  // Sine drives height and size together, and heights grow downwards, so the mark is largest at
  // its lowest point. With width 40, height 10 and no lag it is at (0, 10) with size 1.05 after
  // 0.3 s, and at (0, -10) with size 0.65 after 0.9 s.
  return {
    move: steps.map(
      ({ time, turn }): PointKeyframe => [time, Math.cos(turn) * width, Math.sin(turn) * height, 'linear'],
    ),
    size: steps.map(
      ({ time, turn }): PointKeyframe => [time, 0.85 + Math.sin(turn) * 0.2, 0.85 + Math.sin(turn) * 0.2, 'linear'],
    ),
  };
};

/** Position of marks at the head. The life bar is above them. */
const HEAD_POSITION = [0, 32] as const;

const HEAD_MARKS: Record<string, EffectPart[]> = {
  buff_stun: [0, 1 / 3, 2 / 3].map((lag) => ({ drawing: star, at: HEAD_POSITION, motion: headOrbit(lag, 40, 10) })),
  buff_silence: [{ drawing: silenceBubble, at: [48, 34], motion: bobbing }],
  buff_taunt: [{ drawing: angerSymbol, at: [34, 40], motion: pulsing(0.8, 0.2) }],
  buff_focus: [{ drawing: crosshair, at: [34, 40], tint: '#FFE14A', motion: pulsing(0.7) }],
  buff_immunity: [
    { drawing: halo, at: HEAD_POSITION, motion: bobbing },
    ...particleStream(spark, LOOP_DURATION, {
      count: 3,
      width: 30,
      heightRange: [40, 6],
      lifetime: 0.5,
      size: 0.7,
      tint: '#FFF0A0',
    }),
  ],
};

/**
 * The ice is drawn standing on its own (0, 0), so it is moved down by 42 to enclose the unit from
 * the body point. The periods of the flames, 0.4 s and 0.6 s, both divide the loop of 1.2 s.
 */
const BODY_MARKS: Record<string, EffectPart[]> = {
  buff_freeze: [
    { drawing: iceBlock, at: [0, 42] },
    ...particleStream(spark, LOOP_DURATION, { count: 3, width: 40, heightRange: [20, 10], lifetime: 0.5 }),
  ],
  buff_shield: [
    { drawing: glow, at: [0, -30], tint: '#7CCBF2', motion: pulsing(3, 0.03) },
    { drawing: protectiveBubble, at: [0, -30], tint: '#CDEBFF', motion: pulsing(1.05, 0.03) },
  ],
  buff_poison: particleStream(bubble, LOOP_DURATION, {
    count: 5,
    width: 34,
    heightRange: [10, -80],
    lifetime: 0.6,
    size: 0.7,
    tint: '#B8F070',
    fade: 0.8,
  }),
  buff_burn: [-26, 24, 0].map((x, i) => ({
    drawing: flame,
    at: [x, 28 + i * 4],
    motion: {
      size: toPointKeyframes(sineKeyframes(LOOP_DURATION, LOOP_DURATION / 3, 0.14, i * 0.13, 0.8), (v) => [0.75, v]),
      turn: sineKeyframes(LOOP_DURATION, LOOP_DURATION / 2, 6, i * 0.2),
    },
  })),
  buff_guard: [{ drawing: shield, tint: '#FFC93C', at: [-36, 0], motion: pulsing(0.62) }],
  buff_rampart: [-44, 0, 44].map((x) => ({ drawing: shield, tint: '#B98BFF', at: [x, 0], motion: pulsing(0.7) })),
  buff_sunder: [
    { drawing: shield, tint: '#A9B2C2', at: [-36, 0], lean: -16, motion: pulsing(0.55) },
    { drawing: chevron, tint: '#FF7A5C', at: [-20, 12], lean: 180, motion: bobbing },
  ],
};

/**
 * The order of heightRange sets the direction: -10 to -90 rises, -100 to -20 sinks, and the
 * sinking chevrons are turned by 180 to point down.
 */
const FEET_MARKS: Record<string, EffectPart[]> = {
  buff_rage: [
    { drawing: lightBeam, tint: '#FF5A3C', motion: pulsing(1.7, 0.05) },
    ...particleStream(chevron, LOOP_DURATION, {
      count: 3,
      width: 44,
      heightRange: [-10, -90],
      lifetime: 0.6,
      size: 0.8,
      tint: '#FF7A5C',
    }),
  ],
  buff_weaken: particleStream(chevron, LOOP_DURATION, {
    count: 4,
    width: 44,
    heightRange: [-100, -20],
    lifetime: 0.6,
    size: 0.9,
    tint: '#C9A8FF',
    lean: 180,
  }),
  buff_regeneration: particleStream(plus, LOOP_DURATION, {
    count: 4,
    width: 44,
    heightRange: [-6, -80],
    lifetime: 0.6,
    size: 1,
    tint: '#A8F070',
    fade: 0.7,
  }),
  buff_haste: [
    { drawing: groundRing, tint: '#7FE8F0', motion: pulsing(1.1) },
    ...particleStream(windCurl, LOOP_DURATION, {
      count: 3,
      width: 20,
      heightRange: [-4, -50],
      lifetime: 0.6,
      size: 0.8,
      tint: '#7FE8F0',
    }),
  ],
};

const MARKS_BY_PLACE: readonly (readonly [BuffEffectPosition, Record<string, EffectPart[]>])[] = [
  [BuffEffectPosition.Head, HEAD_MARKS],
  [BuffEffectPosition.Body, BODY_MARKS],
  [BuffEffectPosition.Feet, FEET_MARKS],
];

/**
 * Mark names must be unique across the three tables. For a repeated name the later table would win
 * here, while buffPlaceOf would return the place of the earlier one.
 */
export const BUFF_MARKS: Record<string, EffectPart[]> = { ...HEAD_MARKS, ...BODY_MARKS, ...FEET_MARKS };

/** Returns the point of the unit at which a mark is attached. */
export function buffPlaceOf(mark: string): BuffEffectPosition {
  const matchingPlace = MARKS_BY_PLACE.find(([, marks]) => mark in marks);
  // Names of other effects, such as "spell_heal", end here too, because they have no place on the
  // unit.
  if (!matchingPlace) throw new Error(`There is no mark "${mark}".`);
  return matchingPlace[0];
}
