/*
 * Lists the parts of each projectile: the object itself near (0, 0) and, at negative x, what
 * follows it. The helpers supply a streak, three particles, a pulse and a glow, which the table
 * combines with different drawings and tints. They take their times from LOOP, so changing it
 * speeds up or slows down the parts together.
 */
import type { EffectPart } from '../effect';
import { burst, glow, spark, streak } from './light';
import { arrow, bone, bubble, flame, note, orb, pellet, puff, shard } from './shapes';

// Projectiles. They fly to the right, and their animations repeat until they reach the target.

const LOOP = 0.3;

/** A full turn in three steps. Longer steps could be animated as a turn in the opposite direction. */
const spin = { turn: [0, 1, 2, 3].map((third) => [(third * LOOP) / 3, third * 120, 'linear'] as const) };

/**
 * The distance grows with the size: 1 puts the streak at x -46, 0.8 at -36.8. The single fade
 * entry gives it 0.7 from the start.
 */
const trail = (tint: string, size = 1): EffectPart => ({
  drawing: streak,
  at: [-46 * size, 0],
  lean: 180,
  tint,
  fade: [[0, 0.7]],
});

/** Particles that stay behind a projectile. */
const crumbs = (drawing: string, tint: string): EffectPart[] =>
  [-9, 8, -2].map((y, i) => {
    // The three particles start a third of the loop apart, but end together at LOOP, so the later
    // ones move faster.
    const start = (i * LOOP) / 3;
    // `move` starts at (0, 0) and adds to `at`, so y counts twice at the end: 8 becomes 16. This
    // spreads the particles.
    return {
      drawing,
      tint,
      at: [-16, y],
      motion: {
        move: [[start, 0, 0], [LOOP, -54, y, 'linear'] as const],
        size: [[start, 0.8, 0.8], [LOOP, 0.2, 0.2, 'linear'] as const],
      },
      seen: [start, LOOP],
    };
  });

/**
 * The first and last sizes are equal, so the loop closes without a jump.
 */
const pulse = {
  size: [
    [0, 1, 1],
    [LOOP / 2, 1.18, 1.18],
    [LOOP, 1, 1],
  ],
} satisfies EffectPart['motion'];

/**
 * Multiplies the sizes of `pulse` and keeps its times, so glow and object peak together at 0.15 s.
 */
const light = (tint: string, size: number): EffectPart => ({
  drawing: glow,
  tint,
  motion: { size: pulse.size.map(([time, x, y]) => [time, x * size, y * size]) },
});

/**
 * The pellet, the bone and the burst need the whole of `spin`, since its last entry, 360 degrees,
 * looks like the first. The burst adds a fixed size of 0.4 to it.
 */
export const PROJECTILES: Record<string, EffectPart[]> = {
  shot_arrow: [trail('#FFF6B0'), { drawing: arrow }],
  shot_bone: [trail('#FFF6B0', 0.8), { drawing: bone, motion: spin }],
  shot_pellet: [trail('#FFF6B0', 0.8), { drawing: pellet, motion: spin }],
  shot_magic: [light('#6FC2FF', 1.5), ...crumbs(spark, '#D6EEFF'), { drawing: orb, tint: '#8FCBFF', motion: pulse }],
  shot_note: [light('#FFB3CC', 1.3), ...crumbs(spark, '#FFE0EA'), { drawing: note, tint: '#FF9DBB', motion: pulse }],
  shot_fire: [
    light('#FF9A2A', 1.8),
    ...crumbs(spark, '#FFD04A'),
    ...[-78, -102, -90].map((lean, i): EffectPart => ({ drawing: flame, lean, at: [4, (i - 1) * 6], motion: pulse })),
    { drawing: burst, tint: '#FFF6B0', motion: { ...spin, size: [[0, 0.4, 0.4]] } },
  ],
  shot_ice: [
    light('#BFEBFF', 1.3),
    ...crumbs(spark, '#FFFFFF'),
    { drawing: shard, tint: '#BFEBFF', lean: 90, at: [-24, 0] },
  ],
  shot_bubble: [...crumbs(bubble, '#D5F2FF'), { drawing: bubble, tint: '#D5F2FF', motion: pulse }],
  shot_dust: [...crumbs(puff, '#E8D5BE'), { drawing: puff, tint: '#E8D5BE', motion: spin }],
};
