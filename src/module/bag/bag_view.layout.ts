import { tag } from '#component/kit/bars';
import { button, common, frame, greyable, ink, label, pinned, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { page } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { filterTab, tab, tabBar } from '#component/kit/tabs';
import { layout, node, nodeRef, part } from '#engine/layout/kit';
import { commonButton } from '../common/kit/buttons';
import { resourceBar } from '../common/kit/resources';

const large = itemCell('cell', { isLarge: true, countSize: 37 });

const item = node(
  'bag_item',
  {
    size: [112, 112],
    parts: [
      part('BagItem', {
        ...large.parts![0].props,
        chooseSpine: nodeRef('chosen'),
        pos: nodeRef('worn'),
        redPoint: nodeRef('red_point'),
      }),
    ],
  },
  [
    { ...large, parts: [], scale: 2 / 3 },
    { ...sprite('chosen', `${common}item_frame/chosen`), active: false },
    { ...label('worn', '已佩戴', { at: [0, -40], style: { size: 21, color: 0xffffff, outline: 3 } }), active: false },
    { ...sprite('red_point', `${common}btn/red_dot`, { at: [46, 46] }), active: false },
  ],
);

const filter = frame('filter', 'pill/biscuit', { size: [648, 62] }, [
  tabBar('filter_tabs', { gap: 4, tab: filterTab([86, 50]) }),
]);

const things = scrollerList('list_items', {
  size: [644, 628],
  type: 'grid',
  gap: [15, 10],
  padding: [12, 16],
  component: 'BagItem',
  item,
  empty: '这里空空如也',
  props: { onceCreateCount: 10 },
});

const details = frame('details', 'panel/card', { size: [652, 144] }, [
  itemCell('chosen_item', { at: [-254, 3], props: { touchEnable: true, isShowNumLabel: false } }),
  frame('name_ground', 'panel/leather', { at: [-94, 40], size: [170, 48] }, [
    label('lb_name', '', { at: [0, 2], size: [150, 36], style: { size: 27 } }),
  ]),
  label('lb_owned', '', {
    at: [4, 42],
    anchor: [0, 0.5],
    size: [156, 34],
    style: { size: 23, color: ink.stress, horizontalAlign: 'left', wrap: false },
  }),
  label('lb_desc', '', {
    at: [-178, -24],
    size: [336, 66],
    anchor: [0, 0.5],
    style: { size: 23, lineHeight: 31, color: ink.soft, horizontalAlign: 'left' },
  }),
  greyable(commonButton('btn_use', '使用', { at: [240, 2], size: [148, 78] })),
  button('btn_detail', '详情', { at: [240, 2], size: [148, 78], skin: 'blue' }),
]);

export default layout(
  'bag/prefabs/view/bag_view',
  page('背包', 'teal', [
    pinned(resourceBar('resource_bar', { size: [390, 56] }), { top: 14, right: 10 }),
    pinned(tag('capacity', '', { size: [196, 44] }), { top: 92, right: 16 }),
    pinned(
      node('bar', { size: [692, 62] }, [tabBar('tabs', { at: [-346, 0], gap: 5, tab: tab(106), isFromLeft: true })]),
      {
        top: 178,
        left: 30,
      },
    ),
    pinned(
      frame('sheet', 'panel/sheet', { size: [692, 960] }, [
        pinned(filter, { top: 20 }),
        pinned(things, { top: 88, bottom: 244 }),
        pinned(details, { bottom: 96 }),
      ]),
      { top: 236, bottom: 84 },
    ),
  ]),
);
