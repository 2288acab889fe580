/*
 * Lays out the detail window of a relic from top to bottom: head, description, basic attributes, a
 * hint on random ones with a preview button, attributes for stars, and skills. Names and numbers
 * start empty and are filled at run time, while headings and the hint of 2 to 4 random attributes
 * are fixed text.
 */
import {
  button,
  columnWindow,
  itemCell,
  label,
  layout,
  list,
  node,
  paragraph,
  skillItem,
  TEXT_COLORS,
} from '#component/kit';
import { attributeGrid, tapeHeading } from '../../growth/attributeElements';

const WIDTH = 580;
/**
 * Shared left edge of name and quality, 146 - 290 = -144, which leaves room for the item cell
 * centred at -224.
 */
const TEXT_LEFT = 146 - WIDTH / 2;

export default layout(
  'handBook/prefabs/handBookMagicalDetailView',
  columnWindow({ title: '神器详情', width: 652, gap: 12 }, [
    node('head', { size: [WIDTH, 128] }, [
      itemCell('cell', { at: [66 - WIDTH / 2, 0] }),
      label('lb_name', '', { at: [TEXT_LEFT, 22], align: 'left', size: [410, 44], style: { size: 32 } }),
      label('lb_quality', '', {
        at: [TEXT_LEFT, -22],
        align: 'left',
        size: [410, 36],
        style: { size: 25, color: TEXT_COLORS.stress },
      }),
    ]),
    paragraph('lb_desc', WIDTH - 16, { style: { color: TEXT_COLORS.soft } }),
    tapeHeading('basic_heading', '【基础属性】'),
    attributeGrid('basic'),
    tapeHeading('random_heading', '【随机属性】'),
    node('random', { size: [WIDTH, 64] }, [
      label('lb_random', '随机获得2~4条属性', { at: [12 - WIDTH / 2, 0], align: 'left', size: [340, 40] }),
      button('btn_preview', '随机属性预览', { at: [186, 0], size: [208, 58], skin: 'blue' }),
    ]),
    tapeHeading('star_heading', '【升星属性】'),
    label('lb_stars', '', { size: [WIDTH - 20, 32], style: { size: 22, color: TEXT_COLORS.soft } }),
    attributeGrid('starred'),
    list('skills', { gap: 20, size: [WIDTH, 160], item: skillItem('skill') }),
  ]),
);
