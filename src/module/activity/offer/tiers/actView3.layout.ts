/*
 * Builds the nodes of ActView3: a gift screen with a card for each day, a tab for each tier and a
 * recharge button. The view finds nodes by names put together from day numbers, cell positions and
 * TIER_SUMS, so a change of name here needs the same change there.
 */
import {
  button,
  component,
  effect,
  frame,
  greyable,
  hidden,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  redDot,
  withComponents,
} from '#component/kit';
import { giftScreen, giftTextLine } from '../giftScreen';
import { TIER_NODE_NAMES, TIER_SUMS } from './nodeNames';

/**
 * With gaps of 10, three cards take 686 of the 700 that their parent is wide.
 */
const DAY_WIDTH = 222;
/**
 * Tabs stand 174 apart, gap included. Four of them are centred at -261, -87, 87 and 261.
 */
const TAB_WIDTH = 166;

/**
 * The view switches the outer `_place` node, so that cell and effect disappear together when a day
 * has no such reward.
 */
const rewardCell = (name: string, x: number): NodeSpec =>
  node(`${name}_place`, { at: [x, 4] }, [
    hidden(effect(`${name}_effect`, 'ui_wupinkuang', { scale: 0.84 }, { defaultAnimation: 'ui_wupinkuang' })),
    greyable(itemCell(name, { width: 92, props: { touchEnable: true } })),
  ]);

/** A day of a tier. A tap claims its reward. */
const dayCard = (i: number): NodeSpec =>
  withComponents(
    frame(`day_${i}`, 'panel/card', { at: [(i - 2) * (DAY_WIDTH + 10), 0], size: [DAY_WIDTH, 200] }, [
      label(`title_${i}`, `第${i}天`, { at: [0, 72], style: { size: 26 } }),
      rewardCell(`item${i}_1`, -50),
      rewardCell(`item${i}_2`, 50),
      label(`state_${i}`, '', { at: [0, -70], style: { size: 22 } }),
    ]),
    component('GameButton'),
  );

/** Tab of a tier at the edge of the panel. The selected one is gold. */
const tierTab = (sum: number, i: number): NodeSpec =>
  node(
    `btn_${sum}`,
    { at: [(i - 1.5) * (TAB_WIDTH + 8), 0], size: [TAB_WIDTH, 110], components: [component('GameButton')] },
    [
      frame(`Bg${i + 1}`, 'menu/idle', { at: [0, -40], size: [TAB_WIDTH, 190] }),
      hidden(frame(`btn_${sum}_1`, 'menu/chosen', { at: [0, -34], size: [TAB_WIDTH, 196] })),
      label(`sum_${sum}`, `${sum}元`, { at: [0, 8], style: { size: 32, color: 0xffffff, outline: 4 } }),
      redDot(`redPoint_${i + 1}`, { at: [TAB_WIDTH / 2 - 14, 40] }),
    ],
  );

/**
 * Day cards receive the numbers 1 to 3 themselves, while tabs receive a sum and an index from 0.
 * The `desc` line is empty here because updateView writes the paid total into it.
 */
export default layout(
  'activity/prefabs/views/ActView3',
  giftScreen(
    {
      title: '累充好礼',
      names: TIER_NODE_NAMES,
      character: 'bulldog_wall',
      stringsY: 176,
      scale: 0.68,
      priceBottom: 112,
      nodesAbovePrice: [],
      textLines: [giftTextLine('desc', ''), giftTextLine('hint', '每一档都连送三天，买什么礼包都算', false)],
    },
    [
      pinned(node('days', { size: [700, 200] }, [1, 2, 3].map(dayCard)), { bottom: 290 }),
      pinned(node('tiers', { size: [700, 110] }, TIER_SUMS.map(tierTab)), { bottom: 0 }),
      pinned(button('recharge', '充值', { size: [128, 58], skin: 'red' }), { top: 165, right: 34 }),
    ],
  ),
);
