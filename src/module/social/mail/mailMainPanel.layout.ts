/*
 * Lays out the window with the list of mails, a line for the capacity, and buttons to delete or
 * collect them all. `MailItem` renders each row, and its `btn_get` is bound to `read`.
 */
import {
  button,
  buttonRow,
  frame,
  greyable,
  itemCell,
  label,
  layout,
  list,
  listSheet,
  node,
  redDot,
  renderedBy,
  richText,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * Some parts share the same place: `lb_content` and `gp_reward` on the left, `btn_get` and
 * `lb_status` on the right. The code of the row has to show one of each pair, or they overlap.
 */
const mailRow = node('mail', { size: [560, 114] }, [
  frame('img_card', 'panel/card', { size: [560, 114] }),
  sprite('img_iocn', 'mail/ui/yj_img_xinfeng2', { at: [-228, 3] }),
  redDot('img_dot', { at: [-190, 41] }),
  label('lb_title', '', { at: [-172, 27], align: 'left', size: [350, 36], style: { overflow: 'ellipsis', size: 26 } }),
  label('lb_time', '', { at: [264, 29], align: 'right', style: { size: 20 } }),
  label('lb_content', '', {
    at: [-172, -13],
    align: 'left',
    size: [430, 32],
    style: { overflow: 'ellipsis', size: 22 },
  }),
  list('gp_reward', { at: [-172, -21], anchor: [0, 0.5], gap: 8, item: itemCell('cell', { width: 60 }) }),
  label('lb_more', '', { at: [106, -18], align: 'left', style: { size: 22, color: TEXT_COLORS.soft } }),
  label('lb_status', '已领取', { at: [264, -15], align: 'right', style: { size: 22, color: 0x75513a } }),
  button('btn_get', '领取', { at: [209, -15], size: [114, 50] }),
]);

const readAllButton = greyable(button('btn_getAll', '一键领读', { size: [236, 88] }));
// The dot becomes a child of the button, so it moves along with it. Measured from the center of
// the button, which is 236 x 88, the position lies close to the upper right corner.
readAllButton.children!.push(redDot('img_unread', { at: [114, 36] }, 'btn_getAll'));

export default layout(
  'mail/prefabs/mailMainPanel',
  window({ title: '邮件', size: [648, 960], closeName: 'back_btn' }, [
    listSheet('list_item', {
      at: [0, 68],
      size: [588, 700],
      gap: 8,
      item: renderedBy(mailRow, 'MailItem', { btn_get: 'read' }),
      empty: '没有邮件',
    }),
    richText('lb_capacity', 0, { at: [0, -316], style: { fontSize: 23 } }),
    buttonRow([button('btn_deleteAll', '一键删除', { size: [236, 88], skin: 'blue' }), readAllButton], {
      at: [0, -396],
      gap: 48,
    }),
  ]),
);
