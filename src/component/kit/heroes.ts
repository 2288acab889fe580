/*
 * Builds the node trees that show a hero's strength, model, quality, attributes and skills. Most
 * texts and pictures start empty, and an attached component holds references to the nodes that
 * display them. Those references go by node name, so a node and its entry in the bound fields must
 * be renamed together; otherwise `bindComponent` throws while the tree is built.
 */
import { component, componentRef, type NodeSpec, node, nodeRef } from '#engine/layout/kit';
import { frame, label, sprite, TEXT_COLORS } from './basics';
import { bindComponent, type NodeOptions, withComponents } from './nodeHelpers';
import { namePlate } from './plates';
import { row } from './rowAndColumn';

/** Strength on a red plate, like "战力 128.6万". */
export const fightCap = (name: string, { size = [296, 52], ...nodeOptions }: NodeOptions = {}): NodeSpec => {
  const style = { size: 27, color: TEXT_COLORS.number, outline: 3.4 };
  const line = row('fight_line', { at: [0, 2], gap: 8 }, [
    sprite('fight_icon', 'attr/attack', { size: [42, 42] }),
    label('fight_title', '战力', { style }),
    label('fightCapLabel', '', { style }),
  ]);
  const plate = frame(name, 'pill/red', { ...nodeOptions, size }, [line]);
  // The label sits inside `fight_line`, not directly under the plate. This works because
  // `bindComponent` searches the whole subtree.
  return bindComponent(plate, 'CommonFightCapComponent', { fightCapLabel: 'Label' });
};

/**
 * Animated model of a hero, 460 pixels high, with its feet at the node's position. It reacts to taps unless `isStatic`
 * is set.
 */
export const heroModel = (
  name: string,
  { size = [260, 400], ...nodeOptions }: NodeOptions = {},
  isStatic = false,
): NodeSpec => {
  // The model's origin is at its feet, so the touch area is raised by half its height: 200 for the
  // default height of 400.
  const touch = node(`${name}_touch`, {
    at: [0, size[1] / 2],
    size,
    components: [component('GameButton', { Scale: false })],
  });
  const reactions = isStatic ? { isStatic } : { enableClickReact: true, touchRectNode: nodeRef(`${name}_touch`) };
  const components = [component('RoleSpine'), component('HeroDynamicModel', reactions)];
  // `size` applies only to the touch area and isn't passed to this node. With `isStatic` it
  // therefore has no effect.
  return node(name, { ...nodeOptions, components }, isStatic ? [] : [touch]);
};

/** Badge with a hero's quality. */
export const qualityBadge = (name: string, nodeOptions: NodeOptions = {}): NodeSpec => {
  const badge = sprite(name, '', nodeOptions);
  return withComponents(badge, component('HeroColorItem', { colorIcon: componentRef('GameSprite', name) }));
};

/** Icon, name and value of an attribute, for light backgrounds. */
export const attrRow = (name: string, { size = [250, 50], ...nodeOptions }: NodeOptions = {}): NodeSpec => {
  const [width] = size;
  // Positions count from the middle of the row. At the default width of 250 the icon is at -97,
  // the name at -71 and the value at 111, with 110 pixels for the value. A width of 140 or less
  // leaves the value no room.
  const row = frame(name, 'panel/value', { ...nodeOptions, size }, [
    sprite('iconSprite', '', { at: [28 - width / 2, 0], size: [40, 40] }),
    label('attrName', '', { at: [54 - width / 2, 0], align: 'left', style: { size: 25, color: TEXT_COLORS.soft } }),
    label('attrValue', '', { at: [width / 2 - 14, 0], align: 'right', size: [width - 140, 40], style: { size: 25 } }),
  ]);
  const fields = { iconSprite: 'GameSprite', attrName: 'Label', attrValue: 'Label' } as const;
  // `backgroung` must be spelled like the component's field. It goes in as a prop because its
  // sprite is on the row itself, which is called `name`, not like the field.
  return bindComponent(row, 'HeroAttrItemComponent', fields, { backgroung: componentRef('GameSprite', name) });
};

/** Plate with the name of a skill. */
export const skillPlate = (nodeOptions: Omit<NodeOptions, 'size'> = {}): NodeSpec =>
  namePlate('skillName', { height: 28, padding: 10, style: { size: 21 }, ...nodeOptions });

/** A skill's icon, with its type (active or passive) above and its name below. */
export const skillItem = (name: string, nodeOptions: NodeOptions = {}): NodeSpec => {
  // Both marks have the same position, so they overlap if both are visible.
  const skillTypeMark = (kind: 'active' | 'passive', text: string) => [
    sprite(`${kind}Skill`, '', { at: [-28, 64] }),
    label(`${kind}SkillLb`, text, { at: [-28, 65], style: { size: 20, color: 0xffffff, outline: 3 } }),
  ];
  // A caller's `size` replaces the default, but the children keep their fixed positions and sizes.
  const item = node(name, { size: [120, 160], ...nodeOptions }, [
    sprite('background', '', { at: [0, 16] }),
    sprite('icon', '', { at: [0, 16], size: [80, 80] }),
    ...skillTypeMark('active', '主动'),
    ...skillTypeMark('passive', '被动'),
    skillPlate({ at: [0, -62] }),
  ]);
  return bindComponent(item, 'SkillItemComponent', {
    background: 'GameSprite',
    icon: 'GameSprite',
    skillName: 'Label',
    activeSkill: 'GameSprite',
    activeSkillLb: 'Node',
    passiveSkill: 'GameSprite',
    passiveSkillLb: 'Node',
  });
};
