import {
  BALANCED_CELL_WIDTH,
  balancingPupHeader,
  bindComponent,
  column,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  paragraph,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

/** Width of skill descriptions in pixels. */
const DESCRIPTION_WIDTH = 484;

/** Frame and icon of a skill. */
export const skillIcon = (size: number, options: NodeOptions = {}): NodeSpec[] => [
  sprite('background', '', { ...options, size: [size, size] }),
  sprite('icon', '', { ...options, size: [size * 0.71, size * 0.71] }),
];

const heading = (name: string, text: string, width = DESCRIPTION_WIDTH): NodeSpec =>
  label(name, text, { size: [width, 34], style: { size: 25, color: TEXT_COLORS.stress, horizontalAlign: 'left' } });

const descriptionText = (name: string): NodeSpec =>
  paragraph(name, DESCRIPTION_WIDTH - 20, { style: { lineHeight: 33 } });

/** A heading with a text of any length below it. */
export const titledDescription = (name: string, title: string, text: string): NodeSpec =>
  column(name, { gap: 4 }, [heading(`${name}_title`, title), descriptionText(text)]);

/** Nodes for a skill's icon, name, kind and description. `showSkill` fills them. */
export const skillInfo = (): NodeSpec[] => {
  const cell = node('skillItem', { size: [BALANCED_CELL_WIDTH, BALANCED_CELL_WIDTH] }, skillIcon(BALANCED_CELL_WIDTH));
  const fields = { background: 'GameSprite', icon: 'GameSprite' } as const;
  const width = DESCRIPTION_WIDTH - 176;
  return [
    balancingPupHeader(
      'baseInfo',
      DESCRIPTION_WIDTH,
      bindComponent(cell, 'SkillItemComponent', fields, { blockTouch: true }),
      [
        label('skillName', '', { size: [width, 42], style: { size: 30, horizontalAlign: 'left' } }),
        label('skillType', '主动', { size: [width, 30], style: { color: TEXT_COLORS.soft, horizontalAlign: 'left' } }),
        heading('descInfo_title', '【基础技能】', width),
      ],
    ),
    column('descInfo', {}, [descriptionText('skillDesc')]),
  ];
};

/** Text that says when the skill unlocks. Visible while the skill is locked. */
export const unlockHint = (): NodeSpec =>
  node('unockInfo', { size: [DESCRIPTION_WIDTH, 40] }, [
    label('unlockTxt', '', { size: [DESCRIPTION_WIDTH, 40], style: { color: TEXT_COLORS.warning } }),
  ]);
