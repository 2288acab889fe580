import {
  bindComponent,
  button,
  carrierScene,
  columnWindow,
  frame,
  itemCell,
  label,
  layout,
  listSheet,
  nodeRef,
  quantityChooser,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

const choiceItem = frame('box_choice', 'panel/card', { size: [556, 132] }, [
  itemCell('baseItem', { at: [-210, 3], scale: 0.94, props: { touchEnable: true } }),
  label('names', '', { at: [-138, 34], align: 'left', size: [320, 40], style: { size: 28 } }),
  label('nums', '', {
    at: [-138, -16],
    align: 'left',
    size: [336, 62],
    style: { size: 22, lineHeight: 29, color: TEXT_COLORS.soft },
  }),
  sprite('unticked', 'toggle/check_off', { at: [228, 3], scale: 1.2 }),
  sprite('ticked', 'toggle/check_on', { at: [228, 5], scale: 1.2 }),
]);
const BOUND_FIELDS = { baseItem: 'BaseItem', names: 'Label', nums: 'Label' } as const;

export default layout(
  'bag/prefabs/view/bagItemUseView',
  columnWindow({ title: '选择奖励', width: 648, gap: 20 }, [
    label('lb_tip', '', { size: [560, 40], style: { size: 25, color: TEXT_COLORS.stress } }),
    listSheet('list_choices', {
      size: [588, 444],
      gap: 8,
      item: bindComponent(choiceItem, 'BagItemUseComp', BOUND_FIELDS, { toggle: nodeRef('ticked') }),
      choice: { canDisselect: false },
    }),
    carrierScene('optGroup', [], true),
    quantityChooser('optGroup', { scale: 0.95 }),
    button('btn_use', '领取', { size: [236, 88] }),
  ]),
);
