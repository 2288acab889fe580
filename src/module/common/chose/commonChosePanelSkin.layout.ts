import { button, itemCell, label, layout, listSheet, node, shownBy, sprite, tickable, window } from '#component/kit';

const item = node('chose_item', { size: [112, 112] }, [
  itemCell('chose_cell'),
  label('chose_level', '', { at: [-48, 42], align: 'left', style: { size: 21, color: 0xffffff, outline: 3 } }),
  sprite('locked', 'shuzhi/lock', { at: [36, -34], size: [34, 34] }),
]);

export default layout(
  'resources/prefabs/view/entites/CommonChosePanelSkin',
  window({ title: '选择', titleName: 'lb_title', size: [660, 940] }, [
    label('lb_desc', '', { at: [0, 374], size: [560, 64] }),
    listSheet('ScrollView', {
      at: [0, 6],
      size: [596, 650],
      ground: 'biscuit',
      type: 'grid',
      gap: [27, 20],
      padding: [18, 18],
      item: tickable(shownBy(item, 'ChoseItem')),
      empty: '没有可选择的',
    }),
    button('btn_confirm', '确定', { at: [0, -388], size: [260, 88] }),
  ]),
);
