/*
 * Lays out the mailbox window: a tabbed list of letters with a message for the empty case, a
 * count, and two buttons for all letters at once. A single row template is rendered by `LetterRow`
 * for each letter.
 */
import {
  button,
  buttonRow,
  frame,
  itemCell,
  label,
  layout,
  list,
  listSheet,
  node,
  renderedBy,
  sprite,
  tab,
  tabBar,
  window,
} from '#component/kit';

/**
 * The card is 114 high in a row of 108, so the list's gap of 14 leaves 8 visible between cards.
 * `lb_text` and `rewards` start at the same x and almost the same height, so they would overlap if
 * a row showed both.
 */
const letterRow = node('letter', { size: [560, 108] }, [
  frame('card', 'panel/card', { size: [560, 114] }),
  sprite('envelope', 'mail/ui/yj_img_xinfeng', { at: [-228, 0] }),
  sprite('dot', 'btn/red_dot', { at: [-190, 38] }),
  label('lb_theme', '', { at: [-172, 24], align: 'left', style: { size: 26 } }),
  label('lb_text', '', { at: [-172, -16], size: [420, 34], align: 'left', style: { size: 22, overflow: 'clamp' } }),
  list('rewards', { at: [-172, -21], anchor: [0, 0.5], gap: 10, item: itemCell('cell', { scale: 0.46 }) }),
  label('lb_left', '', { at: [264, 26], align: 'right', style: { size: 20 } }),
  button('btn_receive', '领取', { at: [209, -18], size: [114, 50] }),
]);

export default layout(
  'gallery/prefabs/lettersPanel',
  window({ title: '邮件', size: [648, 960] }, [
    listSheet('letters', {
      at: [0, 38],
      size: [588, 640],
      tabs: tabBar('tabs', { tab: tab(184) }),
      gap: 14,
      item: renderedBy(letterRow, 'LetterRow', { btn_receive: 'receive' }),
      empty: '没有邮件',
    }),
    label('lb_count', '', { at: [0, -316], style: { size: 23 } }),
    buttonRow(
      [
        button('btn_delete', '一键删除', { size: [236, 88], skin: 'blue' }),
        button('btn_receive_all', '一键领读', { size: [236, 88] }),
      ],
      { at: [0, -396], gap: 48 },
    ),
  ]),
);
