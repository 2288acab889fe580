import {
  attrRow,
  button,
  column,
  frame,
  iconButton,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  progressBar,
  richText,
  row,
  screen,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { growthButton } from '../growth/growthElements';
import { DRAG_HINT, skillSet } from './skills/skillElements';
import { tallSummonerScene } from './summonerSceneElements';

const SEAL_STYLE = { size: 21, color: 0xffffff, outline: 2.6 };

/** Seal of a rank, with the rank's number. */
const sectionSeal = (name: string, picture: string, numberName: string, x: number, outlineColor: number): NodeSpec =>
  node(name, { at: [x, 0], size: [56, 56] }, [
    sprite(`${name}_img`, `summoner/ui/${picture}`),
    label(numberName, '', { at: [0, 0], size: [44, 30], style: { ...SEAL_STYLE, outlineColor } }),
  ]);

const levelGroup = node('levelGroup', { size: [584, 52] }, [
  row('levelLine', { at: [-286, 0], anchor: [0, 0.5] }, [
    label('lv', 'Lv.', { style: { size: 35 } }),
    label('summonerLevel', '', { style: { size: 35 } }),
  ]),
  sectionSeal('sectionGroup', 'seal', 'summonerSection', -126, 0x4a2089),
  { ...progressBar('levelBar', { at: [70, 0], size: [330, 28], fill: 'gold' }), name: 'levelBar' },
  label('levelCap', '', { at: [70, 1], style: { size: 22, color: 0xffffff, outline: 3 } }),
  sectionSeal('nextSection', 'seal_next', 'nextSectionLb', 262, 0x8b6a45),
]);

/**
 * List of attributes in two columns. One column shows the attributes from the leader's level, the other shows those
 * from the leader's rank.
 */
const attributeList = (name: string, height: number): NodeSpec =>
  list(name, {
    type: 'grid',
    isColumnwise: true,
    size: [584, 3 * height + 4],
    gap: [8, 2],
    item: attrRow('attr', { size: [288, height] }),
  });

const skillGroup = node('skillGroup', { at: [0, -292] }, [
  label('skillTitle', '出战招式', { at: [-298, 64], align: 'left', style: { size: 25 } }),
  label('skillHint', DRAG_HINT, { at: [-184, 63], align: 'left', style: { size: 20, color: TEXT_COLORS.soft } }),
  skillSet('skillSet', { at: [-79, -10] }),
  button('skillSetBtn', '出招设置', { at: [232, -10], size: [142, 60], skin: 'blue' }),
]);

export default layout(
  'summoner/prefabs/summonerUpLevelSubView',
  screen([
    ...tallSummonerScene(),
    {
      ...iconButton('skinBtn', 'summoner/ui/wardrobe', { at: [264, 422] }),
      children: [
        label('skinCaption', '衣柜', { at: [0, -42], style: { size: 23, color: TEXT_COLORS.light, outline: 3.8 } }),
      ],
    },
    frame('damage', 'pill/red', { at: [0, 14], size: [324, 54] }, [
      sprite('tapIcon', 'summoner/ui/tap', { at: [-126, 3] }),
      label('damageNum', '', {
        at: [18, 3],
        size: [240, 44],
        style: { size: 29, color: TEXT_COLORS.number, outline: 3.4 },
      }),
    ]),
    column('info', { at: [0, -18], anchor: [0.5, 1], background: 'panel/biscuit', gap: 2, padding: [10, 6] }, [
      levelGroup,
      attributeList('normalAttrList', 50),
      attributeList('specialattrList', 38),
    ]),
    skillGroup,
    frame('cantOperateTipsGroup', 'panel/biscuit', { at: [0, -318], size: [604, 76] }, [
      richText('cantOperateTips', 0, { style: { fontSize: 24 } }),
    ]),
    growthButton('upLevelBtn', { at: [0, -440], size: [342, 112] }),
    label('maxLevelTips', '已满级', { at: [0, -440], style: { size: 34, color: TEXT_COLORS.soft } }),
  ]),
);
