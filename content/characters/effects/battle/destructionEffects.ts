/*
 * Builds fixed lists of particles, keyed by effect name, once when the module loads. In the
 * crystal break, the points of an ellipse serve as targets: a shard aims 40 above its point, then
 * falls to 60 below it and 1.5 times as far out, because negative y is up. The landing dust
 * mirrors three clouds through a side of -1 or 1, while the running dust trails to the left.
 */
import type { EffectPart } from '../effect';
import { glow, groundRing, hitStar, lightRing, spark } from './lightShapes';
import { DUST_COLOR, particle, pointsOnEllipse, scatterParticles } from './particles';
import { shard, smokeCloud } from './shapes';

/**
 * The shards pick a tint with i % 3, so nine shards use each tint three times. The 3 must follow
 * the length of this list, or an added tint stays unused.
 */
const CRYSTAL_TINTS = ['#9FF3FF', '#E0B8FF', '#FFB3E6'];

/** Effects where something is destroyed: broken crystals and dust. */
export const DESTRUCTION_EFFECTS: Record<string, EffectPart[]> = {
  ui_shuijing: [
    particle(glow, [0, 0.5], [{ grow: 2 }, { grow: 6 }], { tint: '#9FF3FF' }),
    particle(hitStar, [0, 0.25], [{ grow: 1 }, { grow: 2, turn: 20 }], { tint: '#BFEBFF' }),
    particle(lightRing, [0, 0.4], [{ grow: 0.6 }, { grow: 2.6 }], { fade: 0.3 }),
    ...pointsOnEllipse(9, 110, 10).map(([x, y], i) =>
      particle(
        shard,
        [0, 0.75],
        [{ grow: 1 }, { x, y: y - 40, grow: 1.1, turn: 100 }, { x: x * 1.5, y: y + 60, grow: 0.6, turn: 200 }],
        {
          ease: 'smooth',
          tint: CRYSTAL_TINTS[i % 3],
          lean: i * 40,
          fade: 0.7,
        },
      ),
    ),
    ...scatterParticles(spark, [0.05, 0.7], pointsOnEllipse(5, 130, 36), { size: 1.4 }),
  ],
  dust_land: [
    particle(groundRing, [0, 0.4], [{ grow: 0.6 }, { grow: 2.4 }], { tint: DUST_COLOR, fade: 0.3 }),
    ...[-1, 1].flatMap((side) =>
      [0, 1, 2].map((i) =>
        particle(
          smokeCloud,
          [i * 0.02, 0.45],
          [
            { x: side * 16, grow: 0.5 },
            { x: side * (60 + i * 24), y: -i * 12, grow: 1.3 - i * 0.2 },
          ],
          { tint: DUST_COLOR },
        ),
      ),
    ),
  ],
  dust_run: [0, 1, 2].map((i) =>
    particle(
      smokeCloud,
      [i * 0.06, 0.3 + i * 0.06],
      [
        { x: -8, grow: 0.35 },
        { x: -34 - i * 12, y: -10 - i * 5, grow: 0.75 },
      ],
      { tint: DUST_COLOR },
    ),
  ),
};
