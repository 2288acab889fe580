/*
 * Lays out the window for choosing battle skills: the slots above, the list of learnt skills
 * below. The path has to equal the panel's skinName, and the panel finds closeBtn, skillSet and
 * skills by these names.
 */
import {
  button,
  frame,
  hidden,
  label,
  layout,
  listSheet,
  paragraph,
  renderedBy,
  scroller,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { DRAG_HINT, skillSet } from './skillElements';

/**
 * The row's data shows either the chosen frame or the button, since a skill already in the
 * selected slot needs no choosing. The last argument makes the button call the row's choose
 * method.
 */
const skillRow = renderedBy(
  frame('skill', 'panel/card', { size: [560, 144] }, [
    hidden(frame('selectImg', 'panel/card_chosen', { size: [560, 144] })),
    sprite('skillBg', '', { at: [-216, 4], size: [96, 96] }),
    sprite('skillIcon', '', { at: [-216, 4], size: [76, 76] }),
    label('skillName', '', { at: [-152, 46], align: 'left', style: { size: 27 } }),
    scroller(
      'skillDescView',
      { at: [-12, -18], size: [280, 84] },
      paragraph('skillDesc', 280, { anchor: [0.5, 1], style: { size: 21, lineHeight: 28, color: TEXT_COLORS.soft } }),
    ),
    button('operateBtn', '选择', { at: [206, 2], size: [124, 58], skin: 'green' }),
  ]),
  'SummonerBattleSkillSetPanelItem',
  { operateBtn: 'choose' },
);

/**
 * With canSelect, a tap on a slot selects it. Without it, the tap would open the skill's details
 * or this same panel.
 */
export default layout(
  'summoner/prefabs/summonerBattleSkillSetPanel',
  window({ title: '出招设置', size: [648, 960], closeName: 'closeBtn' }, [
    label('caption', '主角施法技能选择', { at: [0, 392], style: { size: 28 } }),
    label('hint', DRAG_HINT, { at: [0, 356], style: { size: 21, color: TEXT_COLORS.soft } }),
    skillSet('skillSet', { at: [0, 270] }, { canSelect: true }),
    listSheet('skills', {
      at: [0, -132],
      size: [592, 610],
      gap: 10,
      background: 'biscuit',
      item: skillRow,
      empty: '可前往天命获得技能',
    }),
  ]),
);
