import type { EffectPart } from '../effect';
import { ground, HEAD, light, MIDDLE, sign } from './body';
import { curl, glow, ring, spark } from './light';
import { particle, stream } from './particles';
import { aim, chevron, halo, heart, leaf, plus, shield, vein } from './shapes';

/** Common form of the effects that strengthen an ally. */
const strengthenEffect = (drawing: string, tint: string, pale: string): EffectPart[] => [
  light(pale),
  ground(tint),
  ...stream(chevron, 0.7, { count: 4, width: 40, way: [-10, -110], life: 0.4, size: 0.9, tint }),
  sign(drawing, tint, 0.8),
];

/** Effects of skills that help an ally. */
export const BOONS: Record<string, EffectPart[]> = {
  spell_heal: [
    light('#B8F5A0', 0.8),
    ground('#9BE65A', 0.5),
    ...stream(plus, 0.85, { count: 6, size: 1.3, width: 48, way: [-10, -150], life: 0.45, tint: '#A8F070', fade: 0.7 }),
  ],
  spell_regeneration: [
    light('#FFD0E0', 0.8),
    ground('#FF9DBB', 0.5),
    ...stream(heart, 0.85, {
      count: 5,
      size: 1.3,
      width: 46,
      way: [-10, -150],
      life: 0.45,
      tint: '#FF8FB1',
      fade: 0.7,
    }),
  ],
  spell_cleanse: [
    light('#CDF6FF', 0.8),
    ground('#7FE0E8', 0.5),
    ...stream(leaf, 0.85, { count: 4, size: 1.3, width: 46, way: [-20, -150], life: 0.45, tint: '#A8EC8A', fade: 0.7 }),
    ...stream(spark, 0.85, { count: 4, width: 50, way: [-40, -170], life: 0.35, size: 1.2 }),
  ],
  spell_immunity: [
    light('#FFF0A0', 0.85),
    ground('#FFD04A', 0.6),
    particle(halo, [0, 0.85], [{ y: -50, grow: 0.6 }, { grow: 1.2 }, { grow: 1.2 }, { grow: 1.2 }], {
      at: [0, HEAD - 16],
      fade: 0.75,
    }),
    ...stream(leaf, 0.85, { count: 4, size: 1.3, width: 54, way: [-170, -30], life: 0.5, tint: '#FFFDF0', fade: 0.7 }),
    ...stream(spark, 0.85, { count: 4, width: 50, way: [-20, -140], life: 0.35, tint: '#FFE98A' }),
  ],
  spell_shield: [
    particle(glow, [0, 0.7], [{ grow: 1.5 }, { grow: 4.2 }, { grow: 4 }], { at: [0, MIDDLE], tint: '#7CCBF2' }),
    particle(ring, [0, 0.7], [{ grow: 0.8 }, { grow: 2.1 }, { grow: 1.95 }, { grow: 2 }], {
      at: [0, MIDDLE],
      tint: '#CDEBFF',
      fade: 0.7,
    }),
    ground('#7CCBF2', 0.5),
    particle(shield, [0, 0.6], [{ grow: 0.5 }, { grow: 1.6 }, { grow: 1.4 }, { grow: 1.4 }], {
      at: [0, MIDDLE],
      tint: '#8FD8FF',
      fade: 0.7,
    }),
  ],
  spell_guard: strengthenEffect(shield, '#FFC93C', '#FFEBB0'),
  spell_rampart: strengthenEffect(shield, '#B98BFF', '#E8D4FF'),
  spell_rage: strengthenEffect(vein, '#FF7A5C', '#FFB7A0'),
  spell_haste: strengthenEffect(curl, '#7FE8F0', '#CDF6FF'),
  spell_focus: strengthenEffect(aim, '#FFE14A', '#FFF6B0'),
};
