/*
 * Lays out the page of item cells and lists, whose contents CellsPage sets by name.
 */
import { component, itemCell, layout, list, node, scrollerList, simpleItem, tickable } from '#component/kit';
import { section } from './section';

/**
 * The padding leaves 620 - 2 * 254 = 112 in the middle, so that the first and the last card can be
 * scrolled there too.
 */
const cards = scrollerList('cards', {
  at: [0, -18],
  size: [620, 190],
  type: 'horizontal',
  gap: 40,
  padding: [254, 0],
  item: itemCell('card'),
});

/**
 * The card list is copied here to append the component that enlarges cards, which keeps the
 * components it already has.
 */
export default layout(
  'gallery/prefabs/cellsPage',
  node('root', { size: [660, 960] }, [
    section('物品格：点一下看名字', 6, 250, [
      list('cells', { at: [-98, -22], gap: 18, item: itemCell('cell', { props: { touchEnable: true } }) }),
      itemCell('large', { at: [210, -10], isLarge: true, props: { touchEnable: true } }),
    ]),
    section('可勾选的列表：最多三个', 270, 208, [
      list('choices', { at: [0, -18], gap: 12, item: tickable(itemCell('item')), props: { selectType: 1 } }),
    ]),
    section('费用', 492, 120, [list('costs', { at: [0, -8], gap: 60, item: simpleItem('cost') })]),
    section('一万项的横向列表：中间的最大', 626, 250, [
      { ...cards, components: [...cards.components!, component('SLCHelperScale', { maxScale: 1.35 })] },
    ]),
  ]),
);
