import {
  costButton,
  frame,
  ink,
  itemCell,
  label,
  node,
  pinned,
  resourceBar,
  scrollerList,
  sprite,
  type Tree,
  wired,
} from '#component/kit';
import { timeLine } from '../common/list/rowParts';

const [WIDTH, HEIGHT] = [222, 300];

const goods = wired(
  node('goods', { size: [WIDTH, HEIGHT] }, [
    frame('shelf', 'panel/card', { size: [WIDTH, HEIGHT] }),
    label('lab_name', '', { at: [0, 124], size: [WIDTH - 24, 34], style: { size: 24 } }),
    sprite('frame', '', { at: [0, 44], size: [122, 122] }),
    itemCell('baseItemNode', { at: [0, 44], props: { touchEnable: true } }),
    label('limitLb', '', { at: [0, -30], style: { size: 21, color: ink.stress } }),
    costButton('node_purchase', '兑换', { at: [0, -94], size: [190, 94] }),
  ]),
  'ActView122Item',
  {
    ...{ baseItemNode: 'BaseItem', frame: 'GameSprite', lab_name: 'Label', limitLb: 'Label' },
    node_purchase: 'ColorCostBtnComponent',
  },
);

/** A stall of the market, with its goods on shelves below. */
export const stallPage = (stall: string): Tree =>
  node('root', { size: [720, 830] }, [
    pinned(
      node('head', { size: [720, 240] }, [
        sprite('stall', `activity/ui/122/${stall}`, { at: [0, 4] }),
        sprite('img_title', '', { at: [-190, 20], scale: 0.72 }),
        timeLine([-176, -46]),
        label('lb_own', '当前拥有：', {
          at: [-330, -90],
          align: 'left',
          style: { size: 23, color: ink.lightSoft, outline: 3 },
        }),
        resourceBar('resourceBar', { at: [-60, -90], scale: 0.8 }),
      ]),
      { top: 0 },
    ),
    pinned(
      scrollerList('list_items', {
        ...{ size: [700, 582], type: 'grid', gap: [10, 10], padding: [7, 4], item: goods },
        empty: '暂时没有内容',
      }),
      { top: 246, bottom: 0 },
    ),
  ]);
