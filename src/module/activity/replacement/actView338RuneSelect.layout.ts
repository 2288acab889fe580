/*
 * Builds the window in which the player picks a rune for the replacement activity. Each row of the
 * list is a `runeRow` whose button is passed on as `choose`. The hint `lb_bound` starts hidden and
 * sits between the colour filter and the level filter, at their height of 388.
 */
import { hidden, label, layout, listSheet, renderedBy, sprite, TEXT_COLORS, window } from '#component/kit';
import { colorFilter, levelFilter, runeCard } from '../../rune/runeElements';

const runeRow = runeCard({ name: 'lb_name', group: 'numNode', count: 'lb_haveNum', button: 'btn_Node' }, '放入', [
  label('belong_name', '', {
    at: [8, 37],
    align: 'left',
    size: [148, 32],
    style: { size: 22, color: TEXT_COLORS.stress },
  }),
  sprite('runeFlag', '', { at: [-240, 4], size: [122, 122] }),
]);

export default layout(
  'activity/prefabs/views/ActView338RuneSelect',
  window({ title: '放入符文', size: [680, 960], closeName: 'btn_back' }, [
    listSheet('runeScrollView', {
      at: [0, -44],
      size: [624, 792],
      gap: 8,
      item: renderedBy(runeRow, 'ActView338RuneShowItemComp', { btn_Node: 'choose' }),
      empty: '暂无符文',
    }),
    colorFilter({ at: [-150, 388] }),
    levelFilter('筛选', { at: [244, 388] }),
    hidden(
      label('lb_bound', '戴着的符文只能换成同颜色的', { at: [0, 388], style: { size: 24, color: TEXT_COLORS.soft } }),
    ),
  ]),
);
