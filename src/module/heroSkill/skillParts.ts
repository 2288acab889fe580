import { column, ink, label, node, paragraph, type Spot, sprite, type Tree, wired } from '#component/kit';

/** As wide is what panels say about a skill. */
const WIDTH = 480;

/** Frame and icon of a skill, for the cells that show one. */
export const skillFace = (size: number, spot: Spot = {}): Tree[] => [
  sprite('background', '', { ...spot, size: [size, size] }),
  sprite('icon', '', { ...spot, size: [size * 0.71, size * 0.71] }),
];

/** A heading with a text below it, as long as it may be. */
export const skillText = (name: string, heading: string, text: string): Tree =>
  column(name, { gap: 4 }, [
    label(`${name}_title`, heading, {
      size: [WIDTH, 34],
      style: { size: 25, color: ink.stress, horizontalAlign: 'left' },
    }),
    paragraph(text, WIDTH - 20, { style: { lineHeight: 33 } }),
  ]);

/** What `showSkill` fills. */
export const skillInfo = (): Tree[] => {
  const cell = node('skillItem', { at: [60 - WIDTH / 2, 0], size: [112, 112] }, skillFace(112));
  const fields = { background: 'GameSprite', icon: 'GameSprite' } as const;
  const left = 136 - WIDTH / 2;
  return [
    node('baseInfo', { size: [WIDTH, 116] }, [
      wired(cell, 'SkillItemComponent', fields, { blockTouch: true }),
      label('skillName', '', { at: [left, 20], align: 'left', size: [WIDTH - 150, 44], style: { size: 30 } }),
      label('skillType', '主动', { at: [left, -24], align: 'left', style: { color: ink.soft } }),
    ]),
    skillText('descInfo', '【基础技能】', 'skillDesc'),
  ];
};

/** Shows while the skill is locked. */
export const unlockLine = (): Tree =>
  node('unockInfo', { size: [WIDTH, 40] }, [
    label('unlockTxt', '', { size: [WIDTH, 40], style: { color: ink.warning } }),
  ]);
