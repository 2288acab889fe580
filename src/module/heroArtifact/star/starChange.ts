/*
 * Builds the layout parts that show what a star changes: an attribute row, a patch with stars and
 * a pair of skills. The caller sets names and sizes, and positions inside a part are derived from
 * them. Rows and skill cells are wired to the components that fill them with data, so their texts
 * start empty.
 */
import {
  frame,
  ink,
  label,
  node,
  partRef,
  row,
  type Spot,
  skillPlate,
  sprite,
  stars,
  type Tree,
  wired,
} from '#component/kit';
import { skillFace } from '../../heroSkill/skillParts';

/** An attribute now and with the next star. */
export const starAttribute = (name: string, size: [width: number, height: number]): Tree => {
  const [width, height] = size;
  const value = (key: string, x: number, align: 'left' | 'right', color: number = ink.text) =>
    label(key, '', { at: [x, 0], align, size: [96, height - 4], style: { size: 23, color } });
  // Positions are shares of the width, so the row can be stretched. The arrow at 0.23 lies midway
  // between the values at 0.16 and 0.3, and the values are aligned towards it, so longer numbers
  // grow away from it.
  const line = frame(name, 'hero/ui/star/row', { size }, [
    label('lbName', '', { at: [20 - width / 2, 0], align: 'left', style: { size: 23, color: ink.soft } }),
    value('lbCurNum', width * 0.16, 'right'),
    sprite('arrow', 'hero/ui/star/arrow', { at: [width * 0.23, 0], scale: 0.5 }),
    value('lbUpNum', width * 0.3, 'left', ink.stress),
  ]);
  const fields = { lbName: 'Label', lbCurNum: 'Label', lbUpNum: 'Label', arrow: 'GameSprite' } as const;
  // The background is the row's own root, whose name varies with the caller, so `bgIcon` needs an
  // explicit reference.
  return wired(line, 'ToyUpStarPropertyComp', fields, { bgIcon: partRef('GameSprite', name) });
};

/** Stars on a piece of felt. */
export const starPatch = (name: string, isNext: boolean, spot: Spot = {}): Tree => ({
  ...sprite(`${name}Patch`, `toyMain/ui/patch${isNext ? '_next' : ''}`, spot),
  children: [stars(name, { at: [0, 2], scale: 1.1 })],
});

export const skillCell = (name: string, width: number): Tree => {
  // The cell is 30 pixels larger than the icon: a width of 88 gives 118 by 118, with the plate 44
  // below the centre.
  const cell = node(name, { size: [width + 30, width + 30] }, [
    ...skillFace(width, { at: [0, 14] }),
    skillPlate({ at: [0, -width / 2] }),
  ]);
  return wired(cell, 'SkillItemComponent', { background: 'GameSprite', icon: 'GameSprite', skillName: 'Label' });
};

/** The skill that a star makes better. */
export const skillChange = (size: [width: number, height: number]): Tree =>
  node('skills', { size }, [
    row('skillLine', { gap: 26 }, [
      skillCell('curSkill', 88),
      sprite('skillArrow', 'hero/ui/star/arrow'),
      skillCell('upSkill', 88),
    ]),
  ]);
