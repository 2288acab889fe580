/*
 * Lays out the exchange panel: a window with the remaining time, a count and a scrolling list of
 * `swapRow`. `ActView2122ItemCom` fills the row's nodes by name, so the names here must match its
 * methods.
 */
import {
  commonButton,
  frame,
  itemCell,
  label,
  layout,
  renderedBy,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { countRow, remainingTimeRow } from '../common/list/rowElements';

/**
 * Slightly narrower than the list, which is 644 pixels wide.
 */
const ROW_WIDTH = 640;

/**
 * The cost hides its own number, because `lb_cur` and `lb_cost` below it together read like
 * "12/30".
 */
const swapRow = renderedBy(
  frame('swap', 'panel/card', { size: [ROW_WIDTH, 150] }, [
    itemCell('base_item_cost', { at: [-252, 10], scale: 0.86, props: { touchEnable: true, isShowNumLabel: false } }),
    row('amounts', { at: [-252, -56], size: [0, 30], align: 'none' }, [
      label('lb_cur', '', { style: { size: 22 } }),
      label('lb_cost', '', { style: { size: 22 } }),
    ]),
    sprite('arrow', 'activity/ui/122/arrow', { at: [-154, 10] }),
    itemCell('base_item_reward', { at: [-56, 4], props: { touchEnable: true } }),
    label('lb_left', '', { at: [190, 40], style: { size: 23, color: TEXT_COLORS.stress } }),
    commonButton('btn_ope', '兑换', { at: [190, -18], size: [200, 78] }),
  ]),
  'ActView2122ItemCom',
  { btn_ope: 'exchange' },
);

export default layout(
  'activity/prefabs/views/ActView2122',
  window({ title: '兑换', titleName: 'lb_title', size: [696, 860] }, [
    remainingTimeRow([0, 346]),
    countRow(TEXT_COLORS.stress),
    scrollerList('list', {
      at: [0, -39],
      size: [644, 690],
      item: swapRow,
      gap: 8,
      empty: '暂时没有内容',
      fadesInto: 'cream',
    }),
  ]),
);
