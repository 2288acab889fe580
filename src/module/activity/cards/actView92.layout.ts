/*
 * Builds the detail page of a single card: a panel with portrait, heading, privileges, two reward
 * sections and a button, plus the tab bar. The first section holds three alternative nodes in the
 * same place, and ActView92 makes at most one of them visible through its opacity. They are
 * therefore not marked as hidden here.
 */
import {
  bottomTabs,
  frame,
  hidden,
  label,
  layout,
  node,
  redDot,
  rewardList,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { cardTable, privilegeList, ui } from './cardElements';

/**
 * Both reward sections use this width, so their edges align. Half of it is 316: captions that
 * start at -290 keep 26 to the left edge, and lists that end at 296 keep 20 to the right one.
 */
const SECTION_WIDTH = 632;

/**
 * The sections are 124 apart and 116 high, which leaves 8 between them. Their reward lists are
 * anchored at the right edge, so they grow towards the caption.
 */
export default layout(
  'activity/prefabs/views/ActView92',
  cardTable('特权卡', [
    frame('card', 'panel/card', { at: [0, 62], size: [680, 620] }, [
      sprite('card_img', ui('92Small/huodong_icon_zsk'), { at: [-226, 146], scale: 1.34 }),
      label('name_lb', '', { at: [108, 260], style: { size: 36 } }),
      frame('heading', 'pill/cocoa', { at: [108, 212], size: [300, 38] }, [
        label('heading_lb', '', { style: { size: 23, outline: 2.8 } }),
      ]),
      privilegeList('privilege_list', 396, [108, 182], 180),
      frame('part2', 'panel/biscuit', { at: [0, -72], size: [SECTION_WIDTH, 116] }, [
        label('_part2_2Lb', '立即获得', {
          at: [-290, 0],
          align: 'left',
          style: { size: 27, color: TEXT_COLORS.stress },
        }),
        node('_part2_1', {}, [
          rewardList('at_once_list', { at: [296, 0], anchor: [1, 0.5], cellScale: 0.82, room: 460 }),
        ]),
        node('_part2_1_1', {}, [
          row('days', { at: [150, 0], gap: 8 }, [
            label('days_caption', '剩余天数：', { style: { size: 27 } }),
            label('_reday', '', { style: { size: 36, color: TEXT_COLORS.warning } }),
          ]),
        ]),
        node('_part2_1_2', {}, [
          label('bought', '已购买', { at: [150, 0], style: { size: 32, color: TEXT_COLORS.warning } }),
        ]),
      ]),
      frame('daily', 'panel/biscuit', { at: [0, -196], size: [SECTION_WIDTH, 116] }, [
        label('daily_caption', '每日奖励', {
          at: [-290, 0],
          align: 'left',
          style: { size: 27, color: TEXT_COLORS.stress },
        }),
        rewardList('daily_list', { at: [296, 0], anchor: [1, 0.5], cellScale: 0.82, room: 460 }),
        hidden(sprite('daily_lock', ui('lock'), { at: [-140, 0] })),
      ]),
      priceButton('btn_get', '领取', { at: [0, -296], size: [300, 92] }),
      redDot('get_dot', { at: [138, -262] }),
    ]),
    bottomTabs('tabbar', 176),
  ]),
);
