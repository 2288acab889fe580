/*
 * Describes the first recharge panel: a gift screen with a block of three days pinned above the
 * bottom. Cells are nested, with a list of days that each hold a list of rewards, and both kinds
 * of cell are bound to their own component. `ActView345` fills the day list and the tabs.
 */
import {
  bindComponent,
  commonButton,
  component,
  componentRef,
  effect,
  frame,
  greyable,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  pinned,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  withComponents,
} from '#component/kit';
import { giftScreen, giftTextLine } from '../giftScreen';
import { FIRST_RECHARGE_NODE_NAMES } from './nodeNames';

/**
 * Shared by the day cells and the tabs, which also have the same gap of 10, so each tab stands
 * above its day. Three days take 3 × 222 + 2 × 10 = 686 of the 690 available.
 */
const DAY_WIDTH = 222;

/**
 * Cell of one reward. The first map binds fields to nodes of the same name; `grey` needs a
 * separate reference, because its component is on the `reward_item` node.
 */
const rewardCell: NodeSpec = bindComponent(
  node('day_reward', { size: [92, 92] }, [
    greyable(itemCell('reward_item', { width: 92, props: { touchEnable: true } })),
    hidden(effect('ready', 'ui_wupinkuang', { scale: 92 / 112 })),
  ]),
  'ActView345RewardComp',
  { reward_item: 'BaseItem', ready: 'GameSpine' },
  { grey: componentRef('GrayEffect', 'reward_item') },
);

/**
 * Cell of one day. The keys of the map must match the fields of `ActView345Comp`. With a gap of 8,
 * two rewards take 2 × 92 + 8 = 192 of the width.
 */
const dayCell: NodeSpec = bindComponent(
  frame('day', 'panel/card', { size: [DAY_WIDTH, 236] }, [
    list('reward_list', { at: [0, 48], gap: 8, item: rewardCell }),
    label('lb_wait', '', { at: [0, -62], style: { size: 24, color: TEXT_COLORS.soft } }),
    commonButton('btn_get', '领取', { at: [0, -62], size: [170, 78] }),
    hidden(sprite('item_receive', 'toggle/check_on', { at: [0, -58], scale: 1.6 })),
  ]),
  'ActView345Comp',
  { reward_list: 'ListView', btn_get: 'CommonButtonComponent', item_receive: 'Node', lb_wait: 'Label' },
);

/** The red hero hangs from the parcel; the three days are below. */
export default layout(
  'activity/prefabs/views/ActView345',
  giftScreen(
    {
      title: '首充超值礼',
      names: FIRST_RECHARGE_NODE_NAMES,
      character: 'shiba_flame',
      stringsY: 168,
      scale: 0.74,
      nodesAbovePrice: [],
      textLines: [giftTextLine('promise', '购买即刻拿红色宠物'), giftTextLine('hint', '精彩奖励陆续天天领', false)],
    },
    [
      pinned(
        node('days', { size: [690, 300] }, [
          list('rewards_list', { at: [0, -32], gap: 10, item: dayCell }),
          // The tabs only show which day is current. The node in front of them blocks taps, so the player can't choose
          // a day.
          tabBar('tabbar_main', { at: [0, 116], tab: { ...tab(DAY_WIDTH), name: 'tabbar_item' }, gap: 10 }),
          withComponents(node('no_choice', { at: [0, 116], size: [690, 62] }), component('BlockInput')),
        ]),
        { bottom: 196 },
      ),
    ],
  ),
);
