/*
 * Builds the guild war's effects: glows for standing towers and crystals, collapses made of
 * pillows, feathers and dust, and loose feathers for ruins and hits. Small builders are combined
 * with different sizes, such as three pillows for a tower and two for a crystal. Glows, ruins and
 * hits return to their starting pose and so can loop, while collapses end in a different pose.
 * These effects are returned under their paths; the pillow clash is exported separately.
 */
import { at, circle, ellipse, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { guildGlow } from '../../art/pillowFight';
import { feather, pillow, type TeamColor } from '../../art/pillows';
import { boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

// Effects of the guild war. It is a pillow fight, so feathers fly instead of sparks and fire.

/** Height of an effect's origin above the foot of its tower or crystal, in pixels. */
const ORIGIN_HEIGHT = 60;

const GLOW_COLORS: Record<TeamColor, string> = { blue: '#BFF0FF', red: '#FFD0A8' };

/** Pulsing light around a tower or crystal that still stands. */
function createTowerGlow(team: TeamColor, radius: number): EffectPart[] {
  const duration = 2.4;
  // The flat ellipse looks like a circle lying on the ground, so it is placed at the foot,
  // ORIGIN_HEIGHT below the origin. A radius of 62 gives a vertical radius of about 16.
  const ring = ellipse(0, 0, radius, radius * 0.26, 'none', stroke(GLOW_COLORS[team], 5));
  return [
    {
      drawing: ring,
      at: [0, ORIGIN_HEIGHT],
      motion: { size: toPointKeyframes(sineKeyframes(duration, duration, 0.08, 0, 1), (size) => [size, size]) },
      fade: sineKeyframes(duration, duration, 0.3, 0, 0.5),
    },
    ...[-1, 1].map(
      (side, i): EffectPart => ({
        drawing: sparkle(11, '#FFFFFF'),
        at: [side * radius * 0.7, 20 - 50 * i],
        motion: {
          size: toPointKeyframes(sineKeyframes(duration, duration, 0.5, i * 1.2, 0.55), (size) => [size, size]),
        },
      }),
    ),
  ];
}

/**
 * The 2.4 s match the duration in createTowerGlow, so the light and the ring around it pulse in
 * step. Change both together.
 */
const crystalGlow = (team: TeamColor): EffectPart[] => [
  {
    drawing: guildGlow(team),
    at: [0, -48],
    motion: { size: toPointKeyframes(sineKeyframes(2.4, 2.4, 0.08, 0, 1), (size) => [size, size]) },
  },
  ...createTowerGlow(team, 88),
];

/**
 * Shared by feathers, pillows and dust, because they are combined in one effect and need the same
 * length.
 */
const FALL_DURATION = 1.3;

/** Feathers that fly out from the middle and sink slowly. */
const flyingFeathers = (count: number, maxDistance: number): EffectPart[] =>
  Array.from({ length: count }, (_, i): EffectPart => {
    const angle = (i / count) * 2 * Math.PI + 0.3;
    // Every third feather, beginning with the first, flies only about two thirds as far, which
    // fills the inside of the ring. For a maximum of 110 that is 72.6.
    const distance = maxDistance * (i % 3 ? 1 : 0.66);
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.7 - 30];
    return {
      drawing: feather(),
      motion: boneTracks(FALL_DURATION, [
        [0, 'linear', { grow: 0.4 }],
        [0.3, 'out', { x, y, turn: 60 * i }],
        [0.8, 'smooth', { x: x + 14, y: y + 30, turn: 60 * i + 50 }],
        [FALL_DURATION, 'smooth', { x: x - 6, y: y + 66, turn: 60 * i + 10 }],
      ]),
      fade: [
        [0, 1],
        [0.9, 1],
        [FALL_DURATION, 0],
      ],
    };
  });

/** The pillows of a tower fall down one by one, beginning at the top. */
const fallingPillows = (team: TeamColor, count: number): EffectPart[] =>
  Array.from({ length: count }, (_, i): EffectPart => {
    const side = i % 2 ? 1 : -1;
    // With three pillows the top one starts at 0, the next at 0.12 and the bottom one at 0.24 s.
    // Each takes 0.85 s to vanish, so five pillows would overrun FALL_DURATION: 0.48 + 0.85 =
    // 1.33.
    const start = (count - 1 - i) * 0.12;
    const bottom = ORIGIN_HEIGHT - 18;
    // Pillow i rests at y = 42 - 36 * i and falls by 36 * i + 8, so all of them land at the same
    // height, 50. Each level is a tenth narrower than the bottom pillow's width.
    return {
      drawing: at(0, 0, pillow(team), [1 - i * 0.1, 0.68]),
      at: [0, bottom - i * 36],
      motion: boneTracks(FALL_DURATION, [
        [0, 'linear', 0],
        [start, 'linear', { turn: side * 8 }],
        [start + 0.2, 'out', { x: side * 44, y: -26, turn: side * 50 }],
        [start + 0.5, 'in', { x: side * 74, y: i * 36 + 8, turn: side * 170 }],
        [FALL_DURATION, 'linear', { x: side * 78, y: i * 36 + 8, turn: side * 178 }],
      ]),
      fade: [
        [0, 1],
        [start + 0.6, 1],
        [start + 0.85, 0],
      ],
    };
  });

const dustCloud = (radius: number): EffectPart => ({
  drawing: circle(0, 0, radius, '#FFFFFF', { opacity: 0.7 }),
  at: [0, 20],
  motion: boneTracks(FALL_DURATION, [
    [0, 'linear', { grow: 0.3 }],
    [0.4, 'out', { grow: 1.3 }],
    [FALL_DURATION, 'linear', { grow: 1.4 }],
  ]),
  fade: [
    [0, 0.9],
    [0.4, 0],
  ],
});

/** Creates feathers that fall off a ruin from time to time. */
function createRuinFeathers(): EffectPart[] {
  // Just fits three feathers: the last starts at 2.2 s and has faded out at 3.6 s. A fourth
  // feather or longer gaps would need a longer loop.
  const duration = 3.6;
  return [0, 1, 2].map((i): EffectPart => {
    const start = i * 1.1;
    const from = { x: (i - 1) * 34, y: 30, grow: 0.5 };
    return {
      drawing: feather(),
      motion: boneTracks(duration, [
        [0, 'linear', from],
        [start, 'linear', from],
        [start + 0.5, 'out', { x: (i - 1) * 40 + 14, y: -20, turn: 40, grow: 0.8 }],
        [start + 1, 'smooth', { x: (i - 1) * 40 - 12, y: -34, turn: -30, grow: 0.8 }],
        [start + 1.4, 'smooth', { x: (i - 1) * 40 + 8, y: -16, turn: 30, grow: 0.8 }],
        [duration, 'jump', from],
      ]),
      fade: [...appearAt(start + 0.01), [start + 1, 1], [start + 1.4, 0]],
    };
  });
}

/** Feathers that fly off at each hit. */
function createHitFeathers(): EffectPart[] {
  const duration = 1.6;
  return Array.from({ length: 5 }, (_, i): EffectPart => {
    // The starts are 0, 0.4, 0.8, 0 and 0.4 s, so some feathers leave in pairs. The last has faded
    // out at 0.8 + 0.75 = 1.55 s, just before the loop ends.
    const start = (i % 3) * 0.4;
    const side = i % 2 ? 1 : -1;
    return {
      drawing: feather(),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.4 }],
        [start, 'linear', { grow: 0.4 }],
        [start + 0.25, 'out', { x: side * (20 + 9 * i), y: -44 - 8 * i, turn: side * 70, grow: 0.8 }],
        [start + 0.75, 'smooth', { x: side * (30 + 9 * i), y: -14, turn: side * 20, grow: 0.8 }],
        [duration, 'jump', { grow: 0.4 }],
      ]),
      fade: [...appearAt(start + 0.01), [start + 0.4, 1], [start + 0.75, 0]],
    };
  });
}

/** Two pillows hit each other at the start of a match. */
export function createPillowClash(): EffectPart[] {
  const impactTime = 0.3;
  const pillows = (['blue', 'red'] as const).map((team, i): EffectPart => {
    // Blue comes from the left, red from the right. At the impact each is 136 from the middle, 60
    // closer than its resting place, then it bounces back to 226 and settles at 196.
    const side = i ? 1 : -1;
    return {
      drawing: at(0, 0, pillow(team), 2.2),
      at: [side * 196, -70],
      lean: side * 24,
      motion: boneTracks(FALL_DURATION, [
        [0, 'linear', { x: side * 380, turn: side * 90 }],
        [impactTime, 'in', { x: side * -60 }],
        [impactTime + 0.14, 'out', { x: side * 30, turn: side * 14 }],
        [impactTime + 0.4, 'smooth', 0],
      ]),
    };
  });
  return [...pillows, ...flyingFeathers(12, 260)];
}

/**
 * The second word goes into the keys built below, so changing it changes the path under which an
 * effect is found.
 */
const COLOR_NAMES_IN_FILES = [
  ['blue', 'lang'],
  ['red', 'hong'],
] as const satisfies [TeamColor, string][];

/**
 * The inner step yields four names for each team; the outer one adds the two colourless effects
 * and puts the folder in front of all ten.
 */
export const pillowFightEffects = (): Record<string, EffectPart[]> =>
  Object.fromEntries(
    Object.entries({
      ...Object.fromEntries(
        COLOR_NAMES_IN_FILES.flatMap(([team, color]) => [
          [`ui_fangyutaguangyun_${color}`, createTowerGlow(team, 62)],
          [`ui_fangyutabaoza_${color}`, [dustCloud(70), ...fallingPillows(team, 3), ...flyingFeathers(9, 110)]],
          [`ui_shuijingguangyun_${color}`, crystalGlow(team)],
          [`ui_shuijingbaoza_${color}`, [dustCloud(110), ...fallingPillows(team, 2), ...flyingFeathers(14, 170)]],
        ]),
      ),
      ui_feixuranshao_1: createRuinFeathers(),
      ui_zhentouyumao: createHitFeathers(),
    }).map(([name, effectParts]) => [`guild_war/spine/eff/${name}`, effectParts]),
  );
