/*
 * Describes each projectile as a list of parts around (0, 0): the flying object, and behind it, at
 * negative x, a streak of light or a few particles. Motions are relative to the projectile, and
 * nothing here carries it to the target. Moving parts share one loop of 0.3 s, and the turns and
 * pulses end in the pose in which they began, so the repetition does not show.
 */
import type { EffectPart } from '../effect';
import { glow, hitStar, spark, streak } from './lightShapes';
import { arrow, bone, bubble, flame, musicNote, orb, pellet, shard, smokeCloud } from './shapes';

// This file creates the effects of projectiles. Projectiles fly to the right, and their animations repeat until they
// reach the target.

const LOOP_DURATION = 0.3;

/**
 * Full turn in three steps. With fewer steps the engine might turn the drawing in the opposite direction, because it
 * takes the shorter way.
 */
const spinning = { turn: [0, 1, 2, 3].map((third) => [(third * LOOP_DURATION) / 3, third * 120, 'linear'] as const) };

/**
 * The offset follows the size, so the streak sits closer, at x -36.8 instead of -46, behind the
 * bone and the pellet, which are shorter than the arrow.
 */
const lightTrail = (tint: string, size = 1): EffectPart => ({
  drawing: streak,
  at: [-46 * size, 0],
  lean: 180,
  tint,
  fade: [[0, 0.7]],
});

/** Particles that stay behind a projectile. */
const trailingParticles = (drawing: string, tint: string): EffectPart[] =>
  [-9, 8, -2].map((y, i) => {
    // Starts at 0, 0.1 and 0.2 s, so that the particles do not leave together.
    const start = (i * LOOP_DURATION) / 3;
    // The movement is added to the position in `at`. The particle with y -9 therefore goes from
    // (-16, -9) to (-70, -18), and the trail widens as it shrinks. It is hidden before its start.
    return {
      drawing,
      tint,
      at: [-16, y],
      motion: {
        move: [[start, 0, 0], [LOOP_DURATION, -54, y, 'linear'] as const],
        size: [[start, 0.8, 0.8], [LOOP_DURATION, 0.2, 0.2, 'linear'] as const],
      },
      seen: [start, LOOP_DURATION],
    };
  });

/**
 * `satisfies` checks the shape but keeps the concrete type of `size`, which pulsingGlow needs to
 * map over it.
 */
const pulsingSize = {
  size: [
    [0, 1, 1],
    [LOOP_DURATION / 2, 1.18, 1.18],
    [LOOP_DURATION, 1, 1],
  ],
} satisfies EffectPart['motion'];

/**
 * Scales the common pulse, so the glow swells in step with the object: size 1.5 gives 1.5, 1.77
 * and 1.5.
 */
const pulsingGlow = (tint: string, size: number): EffectPart => ({
  drawing: glow,
  tint,
  motion: { size: pulsingSize.size.map(([time, x, y]) => [time, x * size, y * size]) },
});

/**
 * The shard points up from its base, so a lean of 90 turns it to the right, and x -24 centres it:
 * it then reaches from about -30 to 34.
 */
export const PROJECTILES: Record<string, EffectPart[]> = {
  shot_arrow: [lightTrail('#FFF6B0'), { drawing: arrow }],
  shot_bone: [lightTrail('#FFF6B0', 0.8), { drawing: bone, motion: spinning }],
  shot_pellet: [lightTrail('#FFF6B0', 0.8), { drawing: pellet, motion: spinning }],
  shot_magic: [
    pulsingGlow('#6FC2FF', 1.5),
    ...trailingParticles(spark, '#D6EEFF'),
    { drawing: orb, tint: '#8FCBFF', motion: pulsingSize },
  ],
  shot_note: [
    pulsingGlow('#FFB3CC', 1.3),
    ...trailingParticles(spark, '#FFE0EA'),
    { drawing: musicNote, tint: '#FF9DBB', motion: pulsingSize },
  ],
  shot_fire: [
    pulsingGlow('#FF9A2A', 1.8),
    ...trailingParticles(spark, '#FFD04A'),
    ...[-78, -102, -90].map(
      (lean, i): EffectPart => ({ drawing: flame, lean, at: [4, (i - 1) * 6], motion: pulsingSize }),
    ),
    { drawing: hitStar, tint: '#FFF6B0', motion: { ...spinning, size: [[0, 0.4, 0.4]] } },
  ],
  shot_ice: [
    pulsingGlow('#BFEBFF', 1.3),
    ...trailingParticles(spark, '#FFFFFF'),
    { drawing: shard, tint: '#BFEBFF', lean: 90, at: [-24, 0] },
  ],
  shot_bubble: [...trailingParticles(bubble, '#D5F2FF'), { drawing: bubble, tint: '#D5F2FF', motion: pulsingSize }],
  shot_dust: [...trailingParticles(smokeCloud, '#E8D5BE'), { drawing: smokeCloud, tint: '#E8D5BE', motion: spinning }],
};
