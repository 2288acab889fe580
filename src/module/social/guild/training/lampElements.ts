import {
  bindComponent,
  component,
  frame,
  label,
  type NodeSpec,
  node,
  row,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { MAX_JUNIOR_TYPE } from '#config/guild/skills';

export const uiPath = (name: string): string => `guild/ui/guildSkill/${name}`;

/**
 * Rings of lamps around the wheel: eight lamps for the junior skills, and six for the superior skills, whose wheel is
 * smaller.
 */
const LAMP_RINGS = [
  { first: 1, count: MAX_JUNIOR_TYPE, radius: 244, scale: 1 },
  { first: MAX_JUNIOR_TYPE + 1, count: 6, radius: 221, scale: 1.1 },
] as const;

/** Lamp with its cable. `degrees` is the lamp's angle around the wheel, measured clockwise from the top. */
function lamp(type: number, degrees: number, radius: number, scale: number): NodeSpec {
  const radians = (degrees * Math.PI) / 180;
  const rotation = { angle: -degrees };
  const textStyle = { size: 22, color: 0xffffff };
  const children = [
    sprite('glow', uiPath('glow')),
    sprite('cable', uiPath('cable'), rotation),
    sprite('bulb', uiPath('bulb')),
    sprite('iconImg', '', { at: [0, 3], size: [56, 56] }),
    sprite('glint', uiPath('glint')),
    sprite('selectImg', uiPath('chosen')),
    row('num_gp', { background: 'pill/cocoa', at: [0, -41], size: [0, 32], padding: [11, 0], align: 'none' }, [
      label('numLb_l', '0', { at: [0, 1], style: textStyle }),
      label('slash', '/', { at: [0, 1], style: textStyle }),
      label('numLb_r', '5', { at: [0, 1], style: textStyle }),
    ]),
    frame('active_gp', uiPath('plate'), { at: [0, -41], size: [86, 32] }, [
      label('activeLb', '可激活', { at: [0, 1], style: { ...textStyle, outline: 2.6, outlineColor: 0x235c1f } }),
    ]),
    withComponents(
      sprite('upgrade_tip_img', uiPath('more'), { at: [33, 30] }),
      component('SwayAnimation', { y: 4, seconds: 1 }),
    ),
    node('succ_eff', {
      ...rotation,
      components: [component('GameSpine', { source: 'guild/spine/ui_jinengshengji/ui_jinengshengji' })],
    }),
  ];
  const at: NodeSpec['at'] = [Math.sin(radians) * radius, Math.cos(radians) * radius];
  return bindComponent(
    node(`skill_${type}`, { at, scale, size: [100, 116], components: [component('GameButton')] }, children),
    'SkillItemForXLZXComp',
    {
      iconImg: 'GameSprite',
      bulb: 'GameSprite',
      cable: 'GameSprite',
      glow: 'Node',
      selectImg: 'Node',
      num_gp: 'Node',
      numLb_l: 'Label',
      numLb_r: 'Label',
      active_gp: 'Node',
      upgrade_tip_img: 'Node',
      succ_eff: 'GameSpine',
    },
  );
}

export const lamps = (): NodeSpec =>
  node(
    'skill_gp',
    {},
    LAMP_RINGS.flatMap(({ first, count, radius, scale }) =>
      Array.from({ length: count }, (_, i) => lamp(first + i, ((i + 0.5) * 360) / count, radius, scale)),
    ),
  );

/** Text on the wall of the room. */
export const wallText = (name: string, at: NodeSpec['at']): NodeSpec =>
  label(name, '', { at, size: [96, 40], style: { size: 30, outline: 4, outlineColor: TEXT_COLORS.outline } });
