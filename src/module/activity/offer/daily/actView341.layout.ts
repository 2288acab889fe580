/*
 * Describes the daily gift panel: a gift screen with a horizontal row of days pinned to the
 * bottom. Many texts are empty here because `ActView341` finds the nodes by name and fills them.
 * The old price, its strike line and the two tags share the position 0, 68, so they rely on
 * `ActView341` to show only those that fit the status of the selected gift.
 */
import {
  component,
  effect,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  renderedBy,
  richText,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tag,
} from '#component/kit';
import { giftScreen, ui } from '../giftScreen';
import { DAILY_NODE_NAMES } from './nodeNames';

/**
 * Width of a day cell, from which the widths of its frames and its status text follow. Seven cells
 * take 7 × 98 = 686, which fits the list width of 700.
 */
const DAY_WIDTH = 98;

/**
 * Cell of one day. Its node names must stay equal to the method names of `ActView341Component`.
 * The chosen frame, the effect and the check mark start hidden and depend on the day's data. The
 * order matters for drawing: the frames come first, so the icon and the texts appear in front of
 * them.
 */
const dayCell = renderedBy(
  node('gift_day', { size: [DAY_WIDTH, 160], components: [component('GameButton')] }, [
    frame('day_ground', 'panel/card', { size: [DAY_WIDTH - 6, 152] }),
    hidden(frame('selectImg', 'panel/card_chosen', { size: [DAY_WIDTH - 6, 152] })),
    label('dayTxt', '', { at: [0, 52], style: { size: 23 } }),
    hidden(effect('giftEffect', 'ui_wupinkuang', { at: [0, 2], scale: 0.66 }, { defaultAnimation: 'ui_wupinkuang' })),
    sprite('giftIcon', ui('tab_stage'), { at: [0, 4], size: [62, 62] }),
    hidden(sprite('getImg', 'toggle/check_on', { at: [18, -10] })),
    label('tipsTxt', '', { at: [0, -50], size: [DAY_WIDTH - 16, 30], style: { size: 21, color: TEXT_COLORS.soft } }),
  ]),
  'ActView341Component',
);

/** Text that replaces the old price while the gift can't be bought. */
const unavailableTag = (name: string, text: string): NodeSpec =>
  hidden(tag(name, text, { at: [0, 68], size: [340, 44] }));

/** The daily gifts are parcels on the grass, tied together in a row. */
export default layout(
  'activity/prefabs/views/ActView341',
  giftScreen(
    {
      title: '每日特惠',
      names: DAILY_NODE_NAMES,
      character: 'dalmatian_fire',
      priceBottom: 172,
      stringsY: 84,
      scale: 0.92,
      nodesAbovePrice: [
        row('originNode', { at: [0, 68], background: 'pill/dark', size: [0, 44], padding: [26, 0], align: 'none' }, [
          label('originPrice', '', { style: { size: 25, color: TEXT_COLORS.lightSoft } }),
        ]),
        sprite('priceLine', ui('strike'), { at: [0, 68] }),
        unavailableTag('unlockTips', '购买前一礼包解锁'),
        unavailableTag('unopenTips', '当前礼包未到开启天数'),
      ],
      textLines: [
        row('timeNode', { at: [0, 14] }, [
          label('curGiftTips', '', { style: { size: 26, color: TEXT_COLORS.number } }),
          label('time_caption', '　活动倒计时：', { style: { size: 24, color: TEXT_COLORS.light } }),
          label(DAILY_NODE_NAMES.time, '', { style: { size: 24, color: 0xc9f78a } }),
        ]),
        richText('rewardTips', 0, { at: [0, -16], style: { fontSize: 21, color: TEXT_COLORS.lightSoft } }),
      ],
    },
    [
      pinned(
        scrollerList('giftList', {
          size: [700, 164],
          type: 'horizontal',
          item: dayCell,
          props: { needPlayAnimation: false, autoFitCenter: true },
        }),
        { bottom: 6 },
      ),
    ],
  ),
);
