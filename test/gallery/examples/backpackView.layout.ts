/*
 * Describes the backpack page as a tree of nodes: a filter, a grid of things and the details of
 * the chosen one lie on a sheet, with resources and tabs above it and the menu below. Names such
 * as `things` or `lb_name` identify the nodes. The positions and sizes of the parts depend on each
 * other, so moving one usually means adjusting its neighbors.
 */
import { menuStrip, resource, tag } from '#component/kit/bars';
import { button, frame, ink, label, pinned } from '#component/kit/basics';
import { choosable, itemCell } from '#component/kit/cells';
import { page } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { menuTab, pillMarker, plainTab, tab, tabBar } from '#component/kit/tabs';
import { layout, node } from '#engine/layout/kit';

const filter = frame('filter', 'pill/biscuit', { size: [648, 62] }, [
  tabBar('qualities', { gap: 4, tab: plainTab([86, 50]), marker: pillMarker() }),
]);

/**
 * The height matches the space that the sheet leaves between its pins: 960 - 88 - 244 = 628.
 */
const things = scrollerList('things', {
  size: [640, 628],
  type: 'grid',
  gap: [15, 10],
  padding: [10, 16],
  item: choosable(itemCell('thing')),
  choice: { canDisselect: false },
  empty: '这里空空如也',
  props: { needPlayAnimation: true, animationInterval: 0.03 },
});

/**
 * Positions count from the middle of the card. An anchor of 0 makes x the left edge of a label, so
 * `lb_text` runs from -178 to 152 and ends 10 before the button, whose left edge is 236 - 74 =
 * 162.
 */
const details = frame('details', 'panel/card', { size: [652, 144] }, [
  itemCell('chosen_thing', { at: [-254, 3] }),
  frame('name', 'panel/leather', { at: [-94, 40], size: [170, 48] }, [
    label('lb_name', '', { at: [0, 2], size: [150, 36], style: { size: 27 } }),
  ]),
  label('lb_owned', '', { at: [8, 42], anchor: [0, 0.5], style: { size: 23, color: ink.stress } }),
  label('lb_text', '', {
    at: [-178, -24],
    size: [330, 66],
    anchor: [0, 0.5],
    style: { size: 23, lineHeight: 31, color: ink.soft, horizontalAlign: 'left' },
  }),
  button('btn_use', '使用', { at: [236, 2], size: [148, 78] }),
]);

/**
 * The sheet is 960 high on a page of 1280: 1280 - 236 - 84. It reaches 48 into the menu, which is
 * 132 high, and the details are pinned 96 above its lower edge to stay clear of that.
 */
export default layout(
  'gallery/prefabs/backpackView',
  page('背包', 'teal', [
    pinned(resource('food', 'food'), { top: 20, right: 214 }),
    pinned(resource('diamond', 'diamond'), { top: 20, right: 14 }),
    pinned(tag('room', '容量 86/200', { size: [196, 44] }), { top: 92, right: 16 }),
    pinned(node('bar', { size: [692, 62] }, [tabBar('tabs', { gap: 5, tab: tab(106) })]), { top: 178, left: 14 }),
    pinned(
      frame('sheet', 'panel/sheet', { size: [692, 960] }, [
        pinned(filter, { top: 20 }),
        pinned(things, { top: 88, bottom: 244 }),
        pinned(details, { bottom: 96 }),
      ]),
      { top: 236, bottom: 84 },
    ),
    pinned(
      node('menu', { size: [720, 132] }, [menuStrip('strip'), tabBar('menu_tabs', { gap: 0, tab: menuTab(144) })]),
      {
        bottom: 0,
      },
    ),
  ]),
);
