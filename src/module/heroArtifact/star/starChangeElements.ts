/*
 * Supplies the pieces with which the star layouts compare the current star with the next:
 * attribute rows, star patches and skill cells. The pieces only fix structure, names and bindings;
 * `ToyUpStarPropertyComp` and `SkillItemComponent` put in the values at run time. `skillChangeRow`
 * joins two skill cells under the names `curSkill` and `upSkill`, by which the views look them up.
 */
import {
  bindComponent,
  componentRef,
  frame,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  row,
  skillPlate,
  sprite,
  stars,
  TEXT_COLORS,
} from '#component/kit';
import { skillIcon } from '../../heroSkill/skillElements';

/** Row with an attribute, now and with the next star. */
export const starAttributeRow = (name: string, size: [width: number, height: number]): NodeSpec => {
  const [width, height] = size;
  // Both number labels share this builder and differ in place, alignment and colour. They are 4
  // pixels lower than the row, so a row of 40 gets labels of 36.
  const value = (key: string, x: number, align: 'left' | 'right', color: number = TEXT_COLORS.text) =>
    label(key, '', { at: [x, 0], align, size: [96, height - 4], style: { size: 23, color } });
  // For a width of 470 the name starts at 20 - 235 = -215, and the current value, arrow and next
  // value are at 75.2, 108.1 and 141.
  const attributeRow = frame(name, 'hero/ui/star/row', { size }, [
    label('lbName', '', { at: [20 - width / 2, 0], align: 'left', style: { size: 23, color: TEXT_COLORS.soft } }),
    value('lbCurNum', width * 0.16, 'right'),
    sprite('arrow', 'hero/ui/star/arrow', { at: [width * 0.23, 0], scale: 0.5 }),
    value('lbUpNum', width * 0.3, 'left', TEXT_COLORS.stress),
  ]);
  // The keys must match both the node names above and the fields of `ToyUpStarPropertyComp`, or a
  // part stays unfilled.
  const fields = { lbName: 'Label', lbCurNum: 'Label', lbUpNum: 'Label', arrow: 'GameSprite' } as const;
  // `bgIcon` points to the root frame, which is named by the caller and not after the field.
  return bindComponent(attributeRow, 'ToyUpStarPropertyComp', fields, { bgIcon: componentRef('GameSprite', name) });
};

/** Stars on a piece of felt. */
export const starPatch = (name: string, isNext: boolean, nodeOptions: NodeOptions = {}): NodeSpec => ({
  ...sprite(`${name}Patch`, `toyMain/ui/patch${isNext ? '_next' : ''}`, nodeOptions),
  children: [stars(name, { at: [0, 2], scale: 1.1 })],
});

export const skillCell = (name: string, width: number): NodeSpec => {
  // The icon sits 14 above the centre to make room for the plate at the lower edge, which is at
  // -44 for a width of 88.
  const cell = node(name, { size: [width + 30, width + 30] }, [
    ...skillIcon(width, { at: [0, 14] }),
    skillPlate({ at: [0, -width / 2] }),
  ]);
  return bindComponent(cell, 'SkillItemComponent', {
    background: 'GameSprite',
    icon: 'GameSprite',
    skillName: 'Label',
  });
};

/** The skill that a star improves, before and after. */
export const skillChangeRow = (size: [width: number, height: number]): NodeSpec =>
  node('skills', { size }, [
    row('skillLine', { gap: 26 }, [
      skillCell('curSkill', 88),
      sprite('skillArrow', 'hero/ui/star/arrow'),
      skillCell('upSkill', 88),
    ]),
  ]);
