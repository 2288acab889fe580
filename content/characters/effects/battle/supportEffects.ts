import type { EffectPart } from '../effect';
import { glow, lightRing, spark, windCurl } from './lightShapes';
import { particle, particleStream } from './particles';
import { angerSymbol, chevron, crosshair, halo, heart, leaf, plus, shield } from './shapes';
import { BODY_Y, groundRipple, HEAD_Y, iconAboveHead, lightColumn } from './spellParts';

/** Common form of the effects that strengthen an ally. */
const strengthenEffect = (drawing: string, tint: string, pale: string): EffectPart[] => [
  lightColumn(pale),
  groundRipple(tint),
  ...particleStream(chevron, 0.7, { count: 4, width: 40, heightRange: [-10, -110], lifetime: 0.4, size: 0.9, tint }),
  iconAboveHead(drawing, tint, 0.8),
];

/** Effects of skills that help an ally. */
export const SUPPORT_EFFECTS: Record<string, EffectPart[]> = {
  spell_heal: [
    lightColumn('#B8F5A0', 0.8),
    groundRipple('#9BE65A', 0.5),
    ...particleStream(plus, 0.85, {
      count: 6,
      size: 1.3,
      width: 48,
      heightRange: [-10, -150],
      lifetime: 0.45,
      tint: '#A8F070',
      fade: 0.7,
    }),
  ],
  spell_regeneration: [
    lightColumn('#FFD0E0', 0.8),
    groundRipple('#FF9DBB', 0.5),
    ...particleStream(heart, 0.85, {
      count: 5,
      size: 1.3,
      width: 46,
      heightRange: [-10, -150],
      lifetime: 0.45,
      tint: '#FF8FB1',
      fade: 0.7,
    }),
  ],
  spell_cleanse: [
    lightColumn('#CDF6FF', 0.8),
    groundRipple('#7FE0E8', 0.5),
    ...particleStream(leaf, 0.85, {
      count: 4,
      size: 1.3,
      width: 46,
      heightRange: [-20, -150],
      lifetime: 0.45,
      tint: '#A8EC8A',
      fade: 0.7,
    }),
    ...particleStream(spark, 0.85, { count: 4, width: 50, heightRange: [-40, -170], lifetime: 0.35, size: 1.2 }),
  ],
  spell_immunity: [
    lightColumn('#FFF0A0', 0.85),
    groundRipple('#FFD04A', 0.6),
    particle(halo, [0, 0.85], [{ y: -50, grow: 0.6 }, { grow: 1.2 }, { grow: 1.2 }, { grow: 1.2 }], {
      at: [0, HEAD_Y - 16],
      fade: 0.75,
    }),
    ...particleStream(leaf, 0.85, {
      count: 4,
      size: 1.3,
      width: 54,
      heightRange: [-170, -30],
      lifetime: 0.5,
      tint: '#FFFDF0',
      fade: 0.7,
    }),
    ...particleStream(spark, 0.85, { count: 4, width: 50, heightRange: [-20, -140], lifetime: 0.35, tint: '#FFE98A' }),
  ],
  spell_shield: [
    particle(glow, [0, 0.7], [{ grow: 1.5 }, { grow: 4.2 }, { grow: 4 }], { at: [0, BODY_Y], tint: '#7CCBF2' }),
    particle(lightRing, [0, 0.7], [{ grow: 0.8 }, { grow: 2.1 }, { grow: 1.95 }, { grow: 2 }], {
      at: [0, BODY_Y],
      tint: '#CDEBFF',
      fade: 0.7,
    }),
    groundRipple('#7CCBF2', 0.5),
    particle(shield, [0, 0.6], [{ grow: 0.5 }, { grow: 1.6 }, { grow: 1.4 }, { grow: 1.4 }], {
      at: [0, BODY_Y],
      tint: '#8FD8FF',
      fade: 0.7,
    }),
  ],
  spell_guard: strengthenEffect(shield, '#FFC93C', '#FFEBB0'),
  spell_rampart: strengthenEffect(shield, '#B98BFF', '#E8D4FF'),
  spell_rage: strengthenEffect(angerSymbol, '#FF7A5C', '#FFB7A0'),
  spell_haste: strengthenEffect(windCurl, '#7FE8F0', '#CDF6FF'),
  spell_focus: strengthenEffect(crosshair, '#FFE14A', '#FFF6B0'),
};
