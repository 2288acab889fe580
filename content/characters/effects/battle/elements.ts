import type { EffectPart } from '../effect';
import { glow, groundRing, hitStar, lightningBolt, spark } from './lightShapes';
import { particle, particleStream, pointsOnEllipse, scatterParticles } from './particles';
import { bubble, flame, pellet, shard, smokeCloud } from './shapes';
import { BODY_Y, groundRipple } from './spellParts';

/** Elemental effects on a unit, such as fire and ice. */
export const ELEMENT_EFFECTS: Record<string, EffectPart[]> = {
  spell_burn: [
    groundRipple('#FF9A2A', 0.5, 1.9),
    particle(glow, [0, 0.6], [{ grow: 2 }, { grow: 4 }], { at: [0, BODY_Y], tint: '#FF9A2A' }),
    ...[-44, 40, -20, 20, 0].map((x, i) =>
      particle(
        flame,
        [i * 0.04, 0.5 + i * 0.04],
        [{ grow: 0.4 }, { grow: 1.5 }, { grow: 1.7, y: -14 }, { grow: 0.6, y: -50 }],
        {
          at: [x, i * 2],
          lean: x / 5,
          fade: 0.7,
        },
      ),
    ),
    ...particleStream(spark, 0.7, { count: 4, width: 44, heightRange: [-50, -150], lifetime: 0.3, tint: '#FFD04A' }),
  ],
  spell_freeze: [
    groundRipple('#BFEBFF', 0.5, 2),
    ...[-50, 48, -26, 24, 0].map((x, i) =>
      particle(
        shard,
        [i * 0.03, 0.6],
        [{ grow: 0.3 }, { grow: 1.5 + i * 0.13 }, { grow: 1.4 + i * 0.13 }, { grow: 1.4 + i * 0.13 }],
        {
          at: [x, i * 2],
          lean: x / 2,
          tint: '#BFEBFF',
          ease: 'back',
          fade: 0.8,
        },
      ),
    ),
    ...scatterParticles(spark, [0.08, 0.6], pointsOnEllipse(5, 84, 198, 0.8), { at: [0, BODY_Y], tint: '#FFFFFF' }),
  ],
  spell_poison: [
    ...[-34, 32, 0].map((x, i) =>
      particle(smokeCloud, [i * 0.05, 0.65], [{ grow: 0.6 }, { grow: 1.7, y: -20 }, { grow: 2, y: -44 }], {
        at: [x, -24],
        tint: '#9BD65A',
      }),
    ),
    ...particleStream(bubble, 0.8, {
      count: 6,
      width: 50,
      heightRange: [-20, -140],
      lifetime: 0.4,
      tint: '#B8F070',
      fade: 0.8,
    }),
  ],
  spell_lightning: [
    particle(glow, [0, 0.35], [{ grow: 3 }, { grow: 5 }], { at: [0, BODY_Y], tint: '#B48CFF' }),
    particle(lightningBolt, [0, 0.12], [{ grow: 1.3 }, { grow: 1.4 }], { tint: '#C9A8FF', fade: 0.8 }),
    particle(lightningBolt, [0.02, 0.1], [{ grow: 1.1 }, { grow: 1.2 }], { fade: 0.8 }),
    particle(
      lightningBolt,
      [0.15, 0.28],
      [
        { grow: 1.2, turn: 10 },
        { grow: 1.35, turn: 10 },
      ],
      { at: [-20, 0], tint: '#FFF6B0' },
    ),
    groundRipple('#FFF6B0', 0.3),
    particle(hitStar, [0, 0.22], [{ grow: 0.7 }, { grow: 1.1, turn: 20 }], { at: [0, -8], tint: '#FFF6B0' }),
    ...scatterParticles(spark, [0.04, 0.4], pointsOnEllipse(5, 70, 198), { at: [0, -20], tint: '#FFF6B0' }),
  ],
  spell_quake: [
    groundRipple('#FFF3C0', 0.45, 4),
    particle(groundRing, [0.08, 0.55], [{ grow: 0.5 }, { grow: 3.6 }], { tint: '#FFB52E', fade: 0.3 }),
    ...scatterParticles(smokeCloud, [0, 0.55], pointsOnEllipse(6, 140, 15, 0.34), {
      tint: '#E8D5BE',
      size: 1.5,
      turn: 20,
    }),
    ...pointsOnEllipse(5, 90, 200, 0.5).map(([x, y], i) =>
      particle(pellet, [0, 0.5], [{ grow: 0.8 }, { x, y: -70 - i * 12 }, { x: x * 1.7, y: -y / 2, grow: 0.7 }], {
        ease: 'smooth',
        fade: 0.8,
        tint: '#D9B48A',
      }),
    ),
  ],
};
