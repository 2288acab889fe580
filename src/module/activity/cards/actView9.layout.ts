/*
 * Builds the page that compares two cards of the same structure, which differ in side, portrait,
 * name and the box below the rewards. The card function appends 9 or 92 to each node name it
 * makes, and ActView9 composes the same names to fill them. A node added to one card therefore
 * exists on both.
 */
import {
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  rewardList,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { cardTable, privilegeList, ui } from './cardElements';

/**
 * The cards are centred at -177 and 177, which is 354 apart, so a width of 340 leaves a gap of 14.
 * A wider card needs other centres.
 */
const [CARD_WIDTH, CARD_HEIGHT] = [340, 744];

/** Layout of one of the page's two cards. `nodeBelowRewards` is shown below the card's rewards. */
const card = (side: 9 | 92, icon: string, name: string, nodeBelowRewards: NodeSpec): NodeSpec =>
  frame(`card${side}`, 'panel/card', { at: [side === 9 ? -177 : 177, 0], size: [CARD_WIDTH, CARD_HEIGHT] }, [
    sprite(`portrait${side}`, ui(`92Small/huodong_icon_${icon}`), { at: [-88, 250] }),
    label(`name${side}`, name, { at: [74, 312], size: [160, 44], style: { size: 30 } }),
    label(`lb_each${side}`, '每日可领', { at: [74, 262], style: { size: 23, color: TEXT_COLORS.stress } }),
    row(`each${side}`, { at: [74, 214], gap: 6 }, [
      sprite(`diamond${side}`, 'shuzhi/diamond', { size: [52, 52] }),
      label(`lb_eDayGet${side}`, '', { style: { size: 36, color: TEXT_COLORS.warning } }),
    ]),
    privilegeList(`privileges${side}`, 308, [0, 136], 118),
    label(`lb_tip${side}`, '', { at: [0, -6], style: { size: 24, color: TEXT_COLORS.stress } }),
    rewardList(`gp_rewards${side}`, { at: [0, -68], cellScale: 0.8 }),
    nodeBelowRewards,
    priceButton(`btn_ope${side}`, '领取', { at: [0, -310], size: [264, 92] }),
  ]);

/**
 * Both boxes below the rewards have the same position and size, so the two cards line up. gp_time9
 * starts hidden, as the view shows it only while time is left.
 */
export default layout(
  'activity/prefabs/views/ActView9',
  cardTable('特权卡', [
    card(
      9,
      'yk',
      '尊享月卡',
      hidden(
        frame('gp_time9', 'panel/biscuit', { at: [0, -190], size: [308, 110] }, [
          label('time_caption9', '剩余时间:', { at: [0, 24], style: { size: 25 } }),
          label('lb_time9', '', { at: [0, -20], style: { size: 30, color: TEXT_COLORS.warning } }),
        ]),
      ),
    ),
    card(
      92,
      'zsk',
      '尊享终生卡',
      frame('gp_mails92', 'panel/biscuit', { at: [0, -190], size: [308, 110] }, [
        label('lb_mails92', '', { at: [-140, 0], align: 'left', size: [170, 70], style: { size: 23 } }),
        node('mails_place', { at: [84, 0] }, [rewardList('list_mails92', { cellScale: 0.76 })]),
      ]),
    ),
  ]),
);
