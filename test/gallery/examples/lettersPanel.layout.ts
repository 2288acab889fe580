import { button, frame, ink, label, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { window } from '#component/kit/frames';
import { list, scrollerList } from '#component/kit/lists';
import { tab, tabBar } from '#component/kit/tabs';
import { layout, node, part } from '#engine/layout/kit';

const row = node(
  'letter',
  { size: [560, 108], parts: [part('LetterRow', { attachData: [{ value: 'btn_receive:receive' }] })] },
  [
    frame('card', 'panel/card', { size: [560, 114] }),
    sprite('envelope', 'mail/ui/yj_img_xinfeng', { at: [-228, 0] }),
    sprite('dot', 'resources/ui/common/btn/red_dot', { at: [-190, 38] }),
    label('lb_theme', '', { at: [-172, 24], anchor: [0, 0.5], style: { size: 26 } }),
    label('lb_text', '', {
      at: [-172, -16],
      size: [420, 34],
      anchor: [0, 0.5],
      style: { size: 22, horizontalAlign: 'left', overflow: 'clamp', wrap: false },
    }),
    list('rewards', {
      at: [-172, -21],
      anchor: [0, 0.5],
      gap: 10,
      item: itemCell('cell', { scale: 0.46 }),
    }),
    label('lb_left', '', { at: [264, 26], anchor: [1, 0.5], style: { size: 20 } }),
    button('btn_receive', '领取', { at: [209, -18], size: [114, 50] }),
  ],
);

export default layout(
  'gallery/prefabs/lettersPanel',
  window({ title: '邮件', size: [648, 960] }, [
    tabBar('tabs', { at: [0, 387], gap: 8, tab: tab(184) }),
    frame('sheet', 'panel/tabbed', { at: [0, 38], size: [588, 640] }),
    scrollerList('letters', { at: [0, 38], size: [560, 628], gap: 14, padding: [0, 10], item: row, empty: '没有邮件' }),
    label('lb_count', '', { at: [0, -316], style: { size: 23, color: ink.text } }),
    button('btn_delete', '一键删除', { at: [-142, -396], size: [236, 88], skin: 'blue' }),
    button('btn_receive_all', '一键领读', { at: [142, -396], size: [236, 88] }),
  ]),
);
