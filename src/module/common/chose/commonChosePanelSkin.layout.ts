import {
  bunkBeds,
  button,
  itemCell,
  label,
  layout,
  listSheet,
  type NodeOptions,
  type NodeSpec,
  node,
  renderedBy,
  sprite,
  tickable,
  window,
} from '#component/kit';

const empty = '没有可选择的';

const candidate = (size: [number, number], spot: NodeOptions, more: NodeSpec[] = []): NodeSpec =>
  node('chose_item', { size }, [
    node('chose_place', spot, [
      itemCell('chose_cell'),
      label('chose_level', '', { at: [-48, 42], align: 'left', style: { size: 23, color: 0xffffff, outline: 3 } }),
      sprite('locked', 'shuzhi/lock', { at: [36, -34], size: [34, 34] }),
    ]),
    ...more,
  ]);

const thing = candidate([112, 112], {});
const hero = candidate([130, 184], { at: [0, 20], scale: 98 / 112 }, [
  label('chose_name', '', { at: [0, -69], size: [124, 32], style: { size: 22 } }),
]);
/** Bundle that marks a chosen hero. */
const bundle = sprite('bundle', 'bunks/bundle', { at: [-42, -18] });

export default layout(
  'resources/prefabs/view/entites/CommonChosePanelSkin',
  window({ title: '选择', titleName: 'lb_title', size: [668, 1040] }, [
    label('lb_desc', '', { at: [0, 422], size: [560, 64] }),
    listSheet('ScrollView', {
      at: [0, 8],
      size: [596, 748],
      ground: 'biscuit',
      type: 'grid',
      gap: [27, 20],
      padding: [18, 18],
      item: tickable(renderedBy(thing, 'ChoseItem')),
      empty,
    }),
    bunkBeds('beds_list', {
      at: [0, 8],
      rows: 4,
      item: tickable(renderedBy(hero, 'ChoseItem'), { corner: [42, 64], more: [bundle] }),
      empty,
    }),
    button('btn_confirm', '确定', { at: [0, -424], size: [260, 88] }),
  ]),
);
