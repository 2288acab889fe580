/*
 * Lays out the details of a destiny point from top to bottom: icon and name, description,
 * attributes, then the foot.
 */
import {
  attrRow,
  column,
  columnWindow,
  label,
  layout,
  list,
  node,
  paragraph,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { growthButton } from '../../growth/growthElements';

/**
 * The panel hides skillDesc and attributes when they have nothing to show. In the foot, activeBtn
 * and state are both placed without an offset and would overlap, so the panel must keep one of
 * them inactive.
 */
export default layout(
  'summoner/prefabs/summonerSkillDetailPanel',
  columnWindow({ title: '天命', width: 580, gap: 18 }, [
    node('head', { size: [500, 116] }, [
      sprite('skillBg', '', { at: [-190, 0], size: [112, 112] }),
      sprite('skillIcon', '', { at: [-190, 0], size: [88, 88] }),
      label('skillName', '', { at: [-112, 24], align: 'left', size: [360, 44], style: { size: 32 } }),
      label('skillType', '', { at: [-112, -22], align: 'left', style: { size: 24, color: TEXT_COLORS.stress } }),
    ]),
    paragraph('skillDesc', 500),
    column('attributes', { gap: 8 }, [
      label('attr_title', '【基础属性】', { style: { size: 24, color: TEXT_COLORS.stress } }),
      list('attrs', { type: 'vertical', gap: 6, item: attrRow('attr', { size: [420, 46] }) }),
    ]),
    node('foot', { size: [500, 116] }, [
      growthButton('activeBtn', { size: [290, 108] }),
      label('state', '', { style: { size: 28, color: TEXT_COLORS.soft } }),
    ]),
  ]),
);
