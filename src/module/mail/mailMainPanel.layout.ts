import { button, common, frame, ink, label, richText, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { window } from '#component/kit/frames';
import { list, scrollerList } from '#component/kit/lists';
import { layout, node, part } from '#engine/layout/kit';

const row = node('mail', { size: [560, 114], parts: [part('MailItem', { attachData: [{ value: 'btn_get:read' }] })] }, [
  frame('img_card', 'panel/card', { size: [560, 114] }),
  sprite('img_iocn', 'mail/ui/yj_img_xinfeng2', { at: [-228, 3] }),
  sprite('img_dot', `${common}btn/red_dot`, { at: [-190, 41] }),
  label('lb_title', '', {
    at: [-172, 27],
    size: [350, 36],
    anchor: [0, 0.5],
    style: { size: 26, horizontalAlign: 'left', overflow: 'ellipsis', wrap: false },
  }),
  label('lb_time', '', { at: [264, 29], anchor: [1, 0.5], style: { size: 20 } }),
  label('lb_content', '', {
    at: [-172, -13],
    size: [430, 32],
    anchor: [0, 0.5],
    style: { size: 22, horizontalAlign: 'left', overflow: 'ellipsis', wrap: false },
  }),
  list('gp_reward', {
    at: [-172, -18],
    anchor: [0, 0.5],
    gap: 10,
    component: 'BaseItem',
    item: itemCell('cell', { scale: 0.46 }),
  }),
  label('lb_status', '已领取', { at: [264, -15], anchor: [1, 0.5], style: { size: 22, color: 0x9a7350 } }),
  button('btn_get', '领取', { at: [209, -15], size: [114, 50] }),
]);

const unread = sprite('img_unread', `${common}btn/red_dot`, { at: [114, 36] });
const readAll = button('btn_getAll', '一键领读', { at: [142, -396], size: [236, 88] });

export default layout(
  'mail/prefabs/mailMainPanel',
  window({ title: '邮件', size: [648, 960], closeName: 'back_btn' }, [
    frame('sheet', 'panel/tabbed', { at: [0, 68], size: [588, 700] }),
    scrollerList('list_item', {
      at: [0, 68],
      size: [560, 688],
      gap: 8,
      padding: [0, 10],
      item: row,
      empty: '没有邮件',
    }),
    richText('lb_capacity', 0, { at: [0, -316], anchor: [0.5, 0.5], style: { fontSize: 23, color: ink.text } }),
    button('btn_deleteAll', '一键删除', { at: [-142, -396], size: [236, 88], skin: 'blue' }),
    {
      ...readAll,
      parts: [...readAll.parts!, part('GrayEffect', { enabled: false })],
      children: [...readAll.children!, unread],
    },
  ]),
);
