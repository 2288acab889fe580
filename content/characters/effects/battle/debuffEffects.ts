import type { EffectPart } from '../effect';
import { hitStar, lightRing, soundWaves, spark, windCurl } from './lightShapes';
import { particle, particleStream, pointsOnEllipse, scatterParticles } from './particles';
import { angerSymbol, chevron, shard, shield, silenceBubble, smokeCloud, star } from './shapes';
import { BODY_Y, groundRipple, HEAD_Y, iconAboveHead } from './spellParts';

/** Effects of skills that weaken an enemy. */
export const DEBUFF_EFFECTS: Record<string, EffectPart[]> = {
  spell_stun: [
    particle(hitStar, [0, 0.24], [{ grow: 0.8 }, { grow: 1.6, turn: 14 }], { at: [0, HEAD_Y + 30], tint: '#FFB52E' }),
    particle(hitStar, [0, 0.2], [{ grow: 0.6, turn: 22 }, { grow: 1.05 }], { at: [0, HEAD_Y + 30], tint: '#FFF6B0' }),
    particle(lightRing, [0.02, 0.3], [{ grow: 0.6 }, { grow: 1.7 }], {
      at: [0, HEAD_Y + 30],
      tint: '#FFF3C0',
      fade: 0.2,
    }),
    ...scatterParticles(star, [0.04, 0.6], pointsOnEllipse(6, 84, 0, 0.7), {
      at: [0, HEAD_Y + 24],
      size: 1.2,
      turn: 160,
    }),
  ],
  spell_silence: [
    particle(lightRing, [0, 0.3], [{ grow: 1.6 }, { grow: 0.5 }], { at: [0, HEAD_Y], tint: '#D6A4FF' }),
    iconAboveHead(silenceBubble, '#FFFFFF', 0.7, 1.3),
    ...scatterParticles(spark, [0.1, 0.5], pointsOnEllipse(4, 60, 45), { at: [0, HEAD_Y], tint: '#E4C8FF' }),
  ],
  spell_taunt: [
    particle(lightRing, [0, 0.3], [{ grow: 0.5 }, { grow: 1.5 }], { at: [0, HEAD_Y + 50], tint: '#FF9C7D', fade: 0.3 }),
    iconAboveHead(angerSymbol, '#FFFFFF', 0.7, 1.2),
  ],
  spell_shout: [0, 0.12, 0.24].map((from) =>
    particle(soundWaves, [from, from + 0.4], [{ grow: 0.5 }, { x: 70, grow: 1.5 }], {
      at: [50, HEAD_Y + 60],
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
        at: [0, BODY_Y],
        tint: '#C9D3E6',
        fade: 0.4,
      },
    ),
    particle(hitStar, [0, 0.22], [{ grow: 0.7 }, { grow: 1.3, turn: 14 }], { at: [0, BODY_Y], tint: '#FF8A3A' }),
    particle(hitStar, [0, 0.18], [{ grow: 0.5 }, { grow: 0.9, turn: 30 }], { at: [0, BODY_Y], tint: '#FFF6B0' }),
    ...scatterParticles(shard, [0.02, 0.5], pointsOnEllipse(5, 80, 18), {
      at: [0, BODY_Y],
      tint: '#C9D3E6',
      size: 0.6,
      turn: 120,
    }),
  ],
  spell_weaken: [
    groundRipple('#B48CFF', 0.4),
    ...particleStream(chevron, 0.7, {
      count: 5,
      width: 44,
      heightRange: [-140, -30],
      lifetime: 0.4,
      lean: 180,
      tint: '#B48CFF',
    }),
    particle(smokeCloud, [0, 0.4], [{ grow: 0.8 }, { grow: 1.8 }], { at: [0, BODY_Y], tint: '#B48CFF' }),
  ],
  spell_dispel: [
    particle(
      windCurl,
      [0, 0.45],
      [
        { x: 30, y: 30, grow: 0.8 },
        { x: -20, y: -40, grow: 1.5 },
      ],
      { at: [0, BODY_Y] },
    ),
    particle(
      windCurl,
      [0.1, 0.6],
      [
        { x: 20, y: 60, grow: 0.7 },
        { x: -10, y: -20, grow: 1.3 },
      ],
      { at: [0, BODY_Y], tint: '#CDEBFF', lean: 180 },
    ),
    ...scatterParticles(spark, [0.05, 0.6], pointsOnEllipse(6, 90, 200), { at: [0, BODY_Y], tint: '#FFDF6B' }),
  ],
};
