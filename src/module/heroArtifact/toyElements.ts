import { bindComponent, frame, label, type NodeSpec, node, sprite, TEXT_COLORS } from '#component/kit';
import { skillIcon } from '../heroSkill/skillElements';

export const CONTENT_WIDTH = 580;

/**
 * Row with an attribute of a toy. If `isDark` is true, the row has a dark background and an icon, and the attribute's
 * data set the colour of the text.
 */
export const toyAttributeRow = (name: string, width: number, height: number, isDark = false): NodeSpec => {
  const [left, right] = [-width / 2, width / 2];
  const color = isDark ? TEXT_COLORS.light : TEXT_COLORS.text;
  const row = node(name, { size: [width, height] }, [
    frame('ground', isDark ? 'panel/tip' : 'panel/value', { size: [width, height - 4], opacity: isDark ? 130 : 255 }),
    ...(isDark ? [sprite('icon', '', { at: [left + 26, 0], size: [32, 32] })] : []),
    label('lbName', '', {
      at: [left + (isDark ? 50 : 18), 0],
      align: 'left',
      size: [190, height - 8],
      style: { color: isDark ? color : TEXT_COLORS.soft },
    }),
    label('lbCurNum', '', { at: [right - 16, 0], align: 'right', size: [width - 260, height - 8], style: { color } }),
  ]);
  const texts = { lbName: 'Label', lbCurNum: 'Label' } as const;
  return bindComponent(row, 'ToyDetailPropertyComp', isDark ? { ...texts, icon: 'GameSprite' } : texts);
};

/** A skill with its description beside it, for a dark background. */
export const toySkillInfo = (width: number): NodeSpec => {
  const left = 116 - width / 2;
  const cell = node('skillItem', { at: [52 - width / 2, 0], size: [92, 92] }, skillIcon(92));
  return node('skill', { size: [width, 104] }, [
    bindComponent(cell, 'SkillItemComponent', { background: 'GameSprite', icon: 'GameSprite' }),
    label('skillName', '', {
      at: [left, 30],
      align: 'left',
      size: [260, 38],
      style: { size: 27, color: TEXT_COLORS.number },
    }),
    label('skillType', '', {
      at: [width / 2 - 16, 30],
      align: 'right',
      style: { size: 21, color: TEXT_COLORS.lightSoft },
    }),
    label('skillDesc', '', {
      at: [left, -16],
      align: 'left',
      size: [width - 132, 60],
      style: { size: 22, color: TEXT_COLORS.light, lineHeight: 28, horizontalAlign: 'left' },
    }),
  ]);
};
