/*
 * Composes the particle lists of hits from a few shared builders: a two-layer flash, a shock wave
 * and a two-layer blade trail. Entries mix these with scattered shapes and choose their own tints,
 * sizes and times. Everything is computed once at load, and positions are offsets from the point
 * of impact, so nothing here depends on the unit that is hit. The two jaw entries work
 * differently: they mirror one drawing to make an upper and a lower jaw.
 */
import type { EffectPart } from '../effect';
import { bladeArc, glow, hitStar, lightRing, scratch, spark, streak } from './lightShapes';
import { particle, pointsOnEllipse, scatterParticles } from './particles';
import { bubble, fangs, flame, musicNote, shard, smokeCloud, star, upperJaw } from './shapes';

// This file creates the effects of hits. A hit lands at (0, 0) and comes from the right.

const GOLD_TINT = '#FFB52E';
/**
 * Default core of the flash, and the tint of the sparks in several hits. Fire, ice and bubble hits
 * pass white as the core instead.
 */
const CREAM_TINT = '#FFF6B0';

/** Flash in the middle of each hit. `edge` is the colour of its outer part. */
const hitFlash = (edge: string, size = 1, core = CREAM_TINT): EffectPart[] => [
  particle(hitStar, [0, 0.2], [{ grow: size * 0.7 }, { grow: size * 1.25, turn: 14 }], { tint: edge }),
  particle(
    hitStar,
    [0, 0.17],
    [
      { grow: size * 0.5, turn: 22 },
      { grow: size * 0.85, turn: 30 },
    ],
    { tint: core },
  ),
];

/**
 * The ring grows from half of the size to 1.4 times the size, so 1.3 in hit_blunt runs from 0.65
 * to 1.82. By default it starts 0.02 after the flash. A caller that passes its own times must give
 * both ends.
 */
const shockWave = (tint: string, size: number, [from, until] = [0.02, 0.26]) =>
  particle(lightRing, [from, until], [{ grow: size * 0.5 }, { grow: size * 1.4 }], { tint, fade: 0.2 });

/** Trail of a blade or claw. A brighter trail is drawn inside it. */
const bladeTrail = (
  drawing: string,
  tint: string,
  [from, until]: readonly [number, number],
  size = 1,
  x = 0,
): EffectPart[] => [
  particle(
    drawing,
    [from, until],
    [
      { x: x + 16, grow: size * 0.8, turn: 24 },
      { x, grow: size * 1.12, turn: -6 },
    ],
    { tint },
  ),
  particle(
    drawing,
    [from, until],
    [
      { x: x + 14, grow: size * 0.66, turn: 24 },
      { x, grow: size * 0.92, turn: -6 },
    ],
  ),
];

/**
 * Some entries derive several values from one number. In hit_fire, lean tilts a flame and also
 * moves it sideways by a quarter: the last flame leans 84, stands at x 21 and ends at 0.28, before
 * the middle one at 0.36. In hit_claw, start and end shift by 0.035 per scratch, so the three
 * trails follow one another but last equally long, the third from 0.07 to 0.31.
 */
export const HIT_EFFECTS: Record<string, EffectPart[]> = {
  hit_slash: [
    ...bladeTrail(bladeArc, GOLD_TINT, [0, 0.26], 1.05),
    ...hitFlash(GOLD_TINT, 0.8),
    ...scatterParticles(spark, [0.02, 0.32], pointsOnEllipse(5, 74, 20), { tint: CREAM_TINT }),
  ],
  hit_blunt: [
    ...hitFlash('#FF8A3A', 1.2),
    shockWave('#FFF3C0', 1.3),
    ...scatterParticles(star, [0.02, 0.4], pointsOnEllipse(4, 82, -60), { turn: 140 }),
  ],
  hit_claw: [
    ...[-22, 4, 30].flatMap((x, i) => bladeTrail(scratch, '#FF6B3D', [i * 0.035, 0.24 + i * 0.035], 0.95, x)),
    ...hitFlash(GOLD_TINT, 0.6),
    ...scatterParticles(spark, [0.08, 0.34], pointsOnEllipse(4, 70, 30), { tint: CREAM_TINT }),
  ],
  hit_bite: [
    ...hitFlash('#FF8A3A', 1.1),
    particle(fangs, [0, 0.3], [{ y: -46, grow: 0.9 }, { y: -2 }, { y: -2 }, { y: -16, grow: 0.9 }], { fade: 0.7 }),
    particle(fangs, [0, 0.3], [{ y: 46, grow: 0.9 }, { y: 2 }, { y: 2 }, { y: 16, grow: 0.9 }], {
      fade: 0.7,
      lean: 180,
    }),
    ...scatterParticles(spark, [0.1, 0.34], pointsOnEllipse(4, 72, 45), { tint: CREAM_TINT }),
  ],
  /** Quivering open jaws around a unit. */
  jaws: [0, 180].map((lean) => {
    // A lean of 0 is the jaw above, where y is negative, and 180 is the same drawing turned over
    // below.
    const side = lean ? 1 : -1;
    // Takes a distance from the centre and gives it the sign of the jaw: open(88) is y -88 above
    // and 88 below. The turn is not mirrored, so both jaws rock in the same direction.
    const open = (y: number, turn = 0) => ({ y: side * y, turn, grow: 0.9 });
    // Even steps are 78 away with a turn of -2, odd steps 84 away with a turn of 2. This
    // alternation makes the quiver.
    const quiveringPoses = Array.from({ length: 12 }, (_, i) => open(i % 2 ? 84 : 78, i % 2 ? 2 : -2));
    // The first pose overrides the grow of 0.9 from open, which works because grow comes after the
    // spread. The jaws thus start small and far apart at 130, close in to 88 and then quiver, 14
    // poses in total.
    return particle(upperJaw, [0, 2.5], [{ ...open(130), grow: 0.5 }, open(88), ...quiveringPoses], {
      lean,
      fade: 0.95,
    });
  }),
  bite: [
    ...hitFlash('#FF5A3C', 2.4),
    ...[0, 180].map((lean) => {
      // The sign follows the same rule as in jaws, so the two effects line up when they are shown
      // at the same place.
      const side = lean ? 1 : -1;
      // The jaws stop 12 from the centre on either side, which leaves 24 between their origins.
      const closedPose = { y: side * 12, grow: 0.9 };
      // The closed pose is listed twice to hold the jaws shut at first. They then spring open to
      // 96, wider than the 78 to 84 of the quivering jaws.
      return particle(upperJaw, [0, 0.26], [closedPose, closedPose, { y: side * 96, grow: 0.8 }], { lean, fade: 0.7 });
    }),
    ...scatterParticles(star, [0.02, 0.5], pointsOnEllipse(6, 150, -60), { turn: 160, size: 1.5 }),
  ],
  hit_pierce: [
    particle(
      streak,
      [0, 0.22],
      [
        { x: 40, grow: 0.8 },
        { x: -30, grow: 1.5 },
      ],
      { tint: GOLD_TINT },
    ),
    particle(
      streak,
      [0, 0.2],
      [
        { x: 40, grow: 0.6 },
        { x: -24, grow: 1.1 },
      ],
    ),
    ...hitFlash(GOLD_TINT, 0.7),
    ...scatterParticles(spark, [0.02, 0.3], pointsOnEllipse(4, 60, 45), { tint: CREAM_TINT }),
  ],
  hit_magic: [
    particle(glow, [0, 0.3], [{ grow: 1.4 }, { grow: 3 }], { tint: '#6FC2FF' }),
    ...hitFlash('#5AA8FF', 0.9),
    shockWave('#CDEBFF', 1.1),
    ...scatterParticles(spark, [0.02, 0.38], pointsOnEllipse(6, 76), { tint: '#BFE6FF' }),
  ],
  hit_note: [
    ...hitFlash('#FF8FB1', 0.8),
    shockWave('#FFE0EA', 1),
    ...scatterParticles(musicNote, [0.02, 0.42], pointsOnEllipse(3, 66, -90), { tint: '#FFC9DA', turn: 24, size: 1.5 }),
  ],
  hit_fire: [
    particle(glow, [0, 0.3], [{ grow: 2 }, { grow: 3.4 }], { tint: '#FF9A2A' }),
    ...[0, -40, 40, -84, 84].map((lean, i) =>
      particle(flame, [0, 0.36 - i * 0.02], [{ grow: 0.5 }, { grow: 1.15 - i * 0.1 }, { grow: 0.7 }], {
        lean,
        at: [lean / 4, 4],
      }),
    ),
    ...hitFlash('#FFD04A', 0.8, '#FFFFFF'),
    shockWave('#FFFFFF', 1.2, [0, 0.3]),
  ],
  /** Mark where the player taps the battlefield. */
  tap: [
    shockWave('#FFFFFF', 0.7, [0, 0.22]),
    ...scatterParticles(flame, [0, 0.26], pointsOnEllipse(5, 40, 20), { size: 0.5, turn: 0 }),
  ],
  hit_ice: [
    ...hitFlash('#7CCBF2', 0.9, '#FFFFFF'),
    shockWave('#DDF6FF', 1.2),
    ...scatterParticles(shard, [0.02, 0.4], pointsOnEllipse(5, 62, -90), { tint: '#BFEBFF', size: 0.6, turn: 120 }),
  ],
  hit_bubble: [
    ...hitFlash('#8FD8FF', 0.8, '#FFFFFF'),
    ...scatterParticles(bubble, [0, 0.42], pointsOnEllipse(6, 64, 10), { tint: '#D5F2FF', fade: 0.75 }),
  ],
  hit_dust: [
    ...scatterParticles(smokeCloud, [0, 0.42], pointsOnEllipse(5, 58, 18), { tint: '#E8D5BE', turn: 30 }),
    ...hitFlash('#FF8A3A', 0.9),
  ],
};
