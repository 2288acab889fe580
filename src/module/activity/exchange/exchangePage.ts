import {
  bindComponent,
  component,
  costButton,
  frame,
  itemCell,
  label,
  list,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  richText,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

const [CARD_WIDTH, CARD_HEIGHT] = [222, 300];

const boardLabel = (name: string, text = '', color: number = TEXT_COLORS.lightSoft): NodeSpec =>
  label(name, text, { style: { size: 24, color } });

const currencyItem = bindComponent(
  row('coin', { gap: 6 }, [
    sprite('spriteIcon', '', { size: [38, 38] }),
    richText('labelNum', 0, { style: { fontSize: 25, color: TEXT_COLORS.number } }),
  ]),
  'ResourseBarItemComponent',
  { spriteIcon: 'GameSprite', labelNum: 'RichText' },
);
/** Bar that shows how much the player has of each currency that the offers cost. */
const ownedCurrencies = withComponents(
  row('resourceBar', {}, [list('itemNode', { item: currencyItem })]),
  component('ResourseBarComponent', { itemNode: nodeRef('itemNode') }),
);

const offerCard = bindComponent(
  node('goods', { size: [CARD_WIDTH, CARD_HEIGHT] }, [
    frame('shelf', 'panel/card', { size: [CARD_WIDTH, CARD_HEIGHT] }),
    label('lab_name', '', { at: [0, 122], size: [CARD_WIDTH - 24, 34], style: { size: 24 } }),
    // `frame` is undefined because `ActView122Item` colours the frame instead of the cell.
    itemCell('baseItemNode', { at: [0, 46], width: 98, props: { touchEnable: true, frame: undefined } }),
    label('limitLb', '', { at: [0, -27], style: { size: 21, color: TEXT_COLORS.stress } }),
    costButton('node_purchase', '兑换', { at: [0, -94], size: [190, 94] }),
  ]),
  'ActView122Item',
  {
    baseItemNode: 'BaseItem',
    frame: 'GameSprite',
    lab_name: 'Label',
    limitLb: 'Label',
    node_purchase: 'ColorCostBtnComponent',
  },
);

/** Page with a market stall at the top and its offers on shelves below. */
export const exchangePage = (stallPicture: string): NodeSpec =>
  node('root', { size: [720, 830] }, [
    pinned(
      node('head', { size: [720, 240] }, [
        sprite('stall', `activity/ui/122/${stallPicture}`, { at: [0, 4] }),
        sprite('img_title', '', { at: [-180, 0], scale: 0.8 }),
        row(
          'board',
          { at: [0, -83], background: 'pill/cocoa', size: [0, 44], padding: [24, 0], gap: 32, align: 'none' },
          [
            row('timeNode', {}, [boardLabel('time_caption', '活动倒计时：'), boardLabel('lb_time', '', 0xc9f78a)]),
            row('own', {}, [boardLabel('lb_own', '当前拥有：'), ownedCurrencies]),
          ],
        ),
      ]),
      { top: 0 },
    ),
    pinned(
      scrollerList('list_items', {
        size: [700, 582],
        type: 'grid',
        gap: [10, 10],
        padding: [7, 4],
        item: offerCard,
        empty: '暂时没有内容',
      }),
      { top: 246, bottom: 0 },
    ),
  ]);
