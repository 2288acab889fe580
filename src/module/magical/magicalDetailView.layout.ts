/*
 * Lays out the window with the details of one relic: a card, a description, a scrolling block of
 * attributes and a row of buttons. Basic, random and star attributes share one section builder,
 * and the last two have a hidden hint next to their list.
 */
import {
  button,
  buttonRow,
  column,
  columnWindow,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  paragraph,
  scroller,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { attrRow } from './magicalElements';

/**
 * Leaves (660 - 588) / 2 = 36 on either side of the window.
 */
const WIDTH = 588;

/**
 * Returns a title and a list as siblings, so callers spread them into a column. 'starAttrs' yields
 * the nodes `starAttrs_title` and `starAttrs`.
 */
const attrSection = (name: string, title: string): NodeSpec[] => [
  label(`${name}_title`, title, { size: [WIDTH, 34], style: { size: 26, horizontalAlign: 'left' } }),
  list(name, { type: 'vertical', gap: 6, item: attrRow('entry', WIDTH) }),
];

/** Name, quality and wearer of the relic. */
const card = frame('card', 'panel/card', { size: [WIDTH, 170] }, [
  itemCell('cell', { at: [-208, 3], props: { isShowNumLabel: false } }),
  column('texts', { at: [-128, 3], anchor: [0, 0.5], gap: 6, align: 'start' }, [
    namePlate('lb_name', { height: 44, style: { size: 27 } }),
    label('lb_quality', '', { style: { color: TEXT_COLORS.soft } }),
    label('lb_wearer', '', { style: { color: TEXT_COLORS.stress } }),
  ]),
  sprite('baby', '', { at: [212, 12], scale: 0.5 }),
  sprite('mood', 'magical/ui/mood/hungry', { at: [212, 12], scale: 0.5 }),
]);

/**
 * The scroller keeps its height of 300 however many attributes there are. Its column is anchored
 * at the top, so longer content extends downwards.
 */
export default layout(
  'magical/prefabs/magicalDetailView',
  columnWindow({ title: '神器', width: 660 }, [
    card,
    paragraph('lb_desc', WIDTH - 16, { style: { color: TEXT_COLORS.soft, lineHeight: 32 } }),
    scroller(
      'room',
      { size: [WIDTH, 300] },
      column('blocks', { anchor: [0.5, 1], gap: 8 }, [
        ...attrSection('basicAttrs', '【基础属性】'),
        ...attrSection('randomAttrs', '【随机属性】'),
        hidden(
          label('lb_random', '穿上或喂过一口后，随机获得2~4条属性', {
            size: [WIDTH, 36],
            style: { size: 23, color: TEXT_COLORS.soft },
          }),
        ),
        ...attrSection('starAttrs', '【升星属性】'),
        hidden(label('lb_star', '升星后获得', { size: [WIDTH, 36], style: { size: 23, color: TEXT_COLORS.soft } })),
      ]),
    ),
    buttonRow([
      button('btn_train', '培养', { skin: 'green' }),
      button('btn_wear', '穿戴'),
      button('btn_go_wear', '去佩戴'),
    ]),
  ]),
);
