import {
  bindComponent,
  componentRef,
  effect,
  frame,
  hidden,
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
import { skillIcon, skillInfo, titledDescription, unlockHint } from '../../heroSkill/skillElements';

interface SkillOptions extends Omit<NodeOptions, 'size'> {
  width?: number;
  /** Whether to show a mark for the kind of the skill: active or passive. */
  hasKindMark?: boolean;
  /** Horizontal distance of the name from the middle of the skill, in pixels. */
  nameX?: number;
}

/** A hero's skill with its name below; it glows when it has awoken. */
export function awakeSkill(
  name: string,
  { width = 112, hasKindMark = false, nameX = 0, ...nodeOptions }: SkillOptions = {},
): NodeSpec {
  const scale = width / 112;
  const kindMark = (kind: 'active' | 'passive', text: string) => [
    sprite(`${kind}Skill`, '', { at: [10 - width / 2, width / 2], size: [42, 32] }),
    label(`${kind}SkillLb`, text, {
      at: [10 - width / 2, width / 2 + 1],
      style: { size: 20, color: 0xffffff, outline: 3 },
    }),
  ];
  const item = node(name, { size: [width + 16, width + 12], ...nodeOptions }, [
    ...skillIcon(width),
    hidden(sprite('lockShow', 'shuzhi/lock', { at: [width * 0.32, width * -0.3], size: [42, 42] })),
    hidden(effect('spineShow', 'ui_juexing', { scale }, { defaultAnimation: 'ui_juexing' })),
    hidden(
      frame('awakeShow', 'pill/red', { at: [0, 12 - width / 2], size: [72, 34] }, [
        label('awake_text', '觉醒', { at: [0, 2], style: { size: 20, color: 0xfff2a6, outline: 2.4 } }),
      ]),
    ),
    skillPlate({ at: [nameX, -17 - width / 2] }),
    ...(hasKindMark ? [...kindMark('active', '主'), ...kindMark('passive', '被')] : []),
  ]);
  const kindFields = {
    activeSkill: 'GameSprite',
    activeSkillLb: 'Node',
    passiveSkill: 'GameSprite',
    passiveSkillLb: 'Node',
  } as const;
  return bindComponent(item, 'HeroSkillAwakeComp', {
    background: 'GameSprite',
    icon: 'GameSprite',
    skillName: 'Label',
    lockShow: 'Node',
    spineShow: 'Node',
    awakeShow: 'Node',
    ...(hasKindMark && kindFields),
  });
}

/** Row with an attribute, now and with the next star. */
export const starAttrRow = (name: string): NodeSpec => {
  const value = (text: string, x: number, align: 'left' | 'right', width: number) =>
    label(text, '', { at: [x, 0], align, size: [width, 32], style: { size: 20 } });
  const gainStyle = { size: 20, color: TEXT_COLORS.stress };
  const item = frame(name, 'hero/ui/star/row', { size: [346, 36] }, [
    sprite('attrIcon', '', { at: [-154, 0], size: [32, 32] }),
    label('attrName', '', { at: [-136, 0], align: 'left', style: { size: 21, color: TEXT_COLORS.soft } }),
    value('attrCurValue', -23, 'right', 70),
    sprite('arrowImg', 'hero/ui/star/arrow', { at: [-8, 0], scale: 0.4 }),
    value('attrNextValue', 5, 'left', 66),
    row('upGroup', { at: [167, 0], anchor: [1, 0.5] }, [
      label('up_open', '(+', { style: gainStyle }),
      label('attrUpValue', '', { style: gainStyle }),
      label('up_close', ')', { style: gainStyle }),
    ]),
  ]);
  const fields = {
    attrIcon: 'GameSprite',
    attrName: 'Label',
    attrCurValue: 'Label',
    upGroup: 'Node',
    attrUpValue: 'Label',
    attrNextValue: 'Label',
    arrowImg: 'GameSprite',
  } as const;
  return bindComponent(item, 'HeroUpStarAttrItem', fields, { backgroung: componentRef('GameSprite', name) });
};

/** Row with the value that an awakening adds to an attribute. */
export const awakeningAttrRow = (name: string): NodeSpec => {
  const item = frame(name, 'hero/ui/star/row_night', { size: [206, 36] }, [
    sprite('iconSprite', '', { at: [-81, 0], size: [32, 32] }),
    label('attrName', '', { at: [-60, 0], align: 'left', style: { size: 21, color: 0xcfe0ff } }),
    label('attrValue', '', { at: [92, 0], align: 'right', style: { size: 21, color: TEXT_COLORS.number } }),
  ]);
  const fields = { iconSprite: 'GameSprite', attrName: 'Label', attrValue: 'Label' } as const;
  return bindComponent(item, 'HeroAttrItemComponent', fields, { backgroung: componentRef('GameSprite', name) });
};

/** Nodes for the texts about a skill and its awakening. */
export const awakeSkillInfo = (): NodeSpec[] => [
  ...skillInfo(),
  titledDescription('awakeInfo', '【觉醒技能】', 'awakeDesc'),
  row('star_line', { gap: 10, size: [10, 44] }, [stars('heroStar'), label('star_text', '后可觉醒技能')]),
  unlockHint(),
];
