import { button, frame, label, sprite } from '#component/kit/basics';
import { itemCell, tickable } from '#component/kit/cells';
import { window } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout, node, part } from '#engine/layout/kit';

const item = node('chose_item', { size: [112, 112], parts: [part('ChoseItem')] }, [
  itemCell('chose_cell'),
  label('chose_level', '', { at: [-48, 42], anchor: [0, 0.5], style: { size: 21, color: 0xffffff, outline: 3 } }),
  sprite('locked', 'shuzhi/lock', { at: [36, -34], size: [34, 34] }),
]);

export default layout(
  'resources/prefabs/view/entites/CommonChosePanelSkin',
  window({ title: '选择', titleName: 'lb_title', size: [660, 940] }, [
    label('lb_desc', '', { at: [0, 374], size: [560, 64], style: { size: 24 } }),
    frame('paper', 'panel/biscuit', { at: [0, 6], size: [596, 650] }, [
      scrollerList('ScrollView', {
        size: [576, 630],
        type: 'grid',
        gap: [27, 20],
        padding: [14, 14],
        item: tickable(item),
        empty: '没有可选择的',
      }),
    ]),
    button('btn_confirm', '确定', { at: [0, -388], size: [260, 88] }),
  ]),
);
