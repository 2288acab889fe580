import type { EffectPart } from '../effect';
import { ground, HEAD, MIDDLE, sign } from './body';
import { burst, curl, ring, shout, spark } from './light';
import { around, particle, scatter, stream } from './particles';
import { chevron, hush, puff, shard, shield, star, vein } from './shapes';

/** Effects of skills that weaken an enemy. */
export const CURSES: Record<string, EffectPart[]> = {
  spell_stun: [
    particle(burst, [0, 0.24], [{ grow: 0.8 }, { grow: 1.6, turn: 14 }], { at: [0, HEAD + 30], tint: '#FFB52E' }),
    particle(burst, [0, 0.2], [{ grow: 0.6, turn: 22 }, { grow: 1.05 }], { at: [0, HEAD + 30], tint: '#FFF6B0' }),
    particle(ring, [0.02, 0.3], [{ grow: 0.6 }, { grow: 1.7 }], { at: [0, HEAD + 30], tint: '#FFF3C0', fade: 0.2 }),
    ...scatter(star, [0.04, 0.6], around(6, 84, 0, 0.7), { at: [0, HEAD + 24], size: 1.2, turn: 160 }),
  ],
  spell_silence: [
    particle(ring, [0, 0.3], [{ grow: 1.6 }, { grow: 0.5 }], { at: [0, HEAD], tint: '#D6A4FF' }),
    sign(hush, '#FFFFFF', 0.7, 1.3),
    ...scatter(spark, [0.1, 0.5], around(4, 60, 45), { at: [0, HEAD], tint: '#E4C8FF' }),
  ],
  spell_taunt: [
    particle(ring, [0, 0.3], [{ grow: 0.5 }, { grow: 1.5 }], { at: [0, HEAD + 50], tint: '#FF9C7D', fade: 0.3 }),
    sign(vein, '#FFFFFF', 0.7, 1.2),
  ],
  spell_shout: [0, 0.12, 0.24].map((from) =>
    particle(shout, [from, from + 0.4], [{ grow: 0.5 }, { x: 70, grow: 1.5 }], {
      at: [50, HEAD + 60],
      lean: 180,
      tint: '#FFD04A',
    }),
  ),
  spell_sunder: [
    particle(
      shield,
      [0, 0.5],
      [{ grow: 1.4 }, { grow: 1.6, turn: -8 }, { turn: 14, grow: 1.4, y: 30 }, { turn: 40, grow: 0.9, y: 80 }],
      {
        at: [0, MIDDLE],
        tint: '#C9D3E6',
        fade: 0.4,
      },
    ),
    particle(burst, [0, 0.22], [{ grow: 0.7 }, { grow: 1.3, turn: 14 }], { at: [0, MIDDLE], tint: '#FF8A3A' }),
    particle(burst, [0, 0.18], [{ grow: 0.5 }, { grow: 0.9, turn: 30 }], { at: [0, MIDDLE], tint: '#FFF6B0' }),
    ...scatter(shard, [0.02, 0.5], around(5, 80, 18), { at: [0, MIDDLE], tint: '#C9D3E6', size: 0.6, turn: 120 }),
  ],
  spell_weaken: [
    ground('#B48CFF', 0.4),
    ...stream(chevron, 0.7, { count: 5, width: 44, way: [-140, -30], life: 0.4, lean: 180, tint: '#B48CFF' }),
    particle(puff, [0, 0.4], [{ grow: 0.8 }, { grow: 1.8 }], { at: [0, MIDDLE], tint: '#B48CFF' }),
  ],
  spell_dispel: [
    particle(
      curl,
      [0, 0.45],
      [
        { x: 30, y: 30, grow: 0.8 },
        { x: -20, y: -40, grow: 1.5 },
      ],
      { at: [0, MIDDLE] },
    ),
    particle(
      curl,
      [0.1, 0.6],
      [
        { x: 20, y: 60, grow: 0.7 },
        { x: -10, y: -20, grow: 1.3 },
      ],
      { at: [0, MIDDLE], tint: '#CDEBFF', lean: 180 },
    ),
    ...scatter(spark, [0.05, 0.6], around(6, 90, 200), { at: [0, MIDDLE], tint: '#FFDF6B' }),
  ],
};
