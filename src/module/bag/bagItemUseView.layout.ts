import { button, common, frame, ink, label, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { quantityChooser } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout, node, nodeRef, part, partRef } from '#engine/layout/kit';

const left = { horizontalAlign: 'left', wrap: false } as const;

const choice = node(
  'box_choice',
  {
    size: [556, 132],
    parts: [
      part('BagItemUseComp', {
        toggle: nodeRef('ticked'),
        baseItem: partRef('BaseItem', 'base_item'),
        names: partRef('Label', 'names'),
        nums: partRef('Label', 'nums'),
      }),
    ],
  },
  [
    frame('card', 'panel/card', { size: [556, 132] }),
    itemCell('base_item', { at: [-210, 3], scale: 0.94, props: { touchEnable: true } }),
    label('names', '', { at: [-138, 22], anchor: [0, 0.5], size: [320, 40], style: { ...left, size: 28 } }),
    label('nums', '', {
      at: [-138, -22],
      anchor: [0, 0.5],
      size: [320, 34],
      style: { ...left, size: 23, color: ink.soft },
    }),
    sprite('unticked', `${common}toggle/check_off`, { at: [228, 3], scale: 1.2 }),
    sprite('ticked', `${common}toggle/check_on`, { at: [228, 5], scale: 1.2 }),
  ],
);

export default layout(
  'bag/prefabs/view/bagItemUseView',
  columnWindow({ title: '选择奖励', width: 648, gap: 20 }, [
    label('lb_tip', '', { size: [560, 40], style: { size: 25, color: ink.stress } }),
    frame('sheet', 'panel/tabbed', { size: [588, 444] }, [
      scrollerList('list_choices', {
        size: [572, 432],
        gap: 8,
        padding: [0, 10],
        item: choice,
        choice: { canDisselect: false },
      }),
    ]),
    quantityChooser('optGroup', { scale: 0.95 }),
    button('btn_use', '领取', { size: [236, 88] }),
  ]),
);
