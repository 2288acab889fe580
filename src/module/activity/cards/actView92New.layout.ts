/*
 * Builds the page with all cards: a list that repeats one card template, and a fixed panel for the
 * free card below it. bindComponent attaches ActView92NewListComp to the template and maps node
 * names to component types, so the names must agree between the tree, the map and the fields of
 * that class. ActView92_new fills the list and the free panel by node name.
 */
import {
  bindComponent,
  frame,
  hidden,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  redDot,
  rewardList,
  richText,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { cardTable, ui } from './cardElements';

/**
 * Three cards and two gaps take 3 * 218 + 2 * 16 = 686 pixels, just less than the 692 of the free
 * card's panel. Another card or a larger width makes the row wider than that panel.
 */
const [CARD_WIDTH, CARD_HEIGHT] = [218, 650];
/** Gap between the cards in pixels. */
const CARD_GAP = 16;

/**
 * desc_01 yields the nodes desc_01_gp and desc_01_lb, which the component expects as fields. The
 * text must be rich text because the component writes markup with a line break. Two lines of
 * height 31 fill the node's height of 62.
 */
const privilegeText = (name: string, y: number): NodeSpec =>
  node(`${name}_gp`, { at: [0, y], size: [200, 62] }, [
    richText(`${name}_lb`, 210, {
      style: { fontSize: 20, lineHeight: 31, color: TEXT_COLORS.soft, horizontalAlign: 'center' },
    }),
  ]);

/** Daily reward without a background. */
const dailyItem = bindComponent(
  node('resource', { size: [66, 30] }, [
    sprite('spriteIcon', '', { at: [-19, 0], size: [28, 28] }),
    richText('labelNum', 0, { at: [14, 0], style: { fontSize: 20 } }),
  ]),
  'CommonIconWithNumComponent',
  { spriteIcon: 'GameSprite', labelNum: 'RichText' },
);

/**
 * The two nested nodes have the same size but different jobs: the list places the outer one, while
 * dealing and turning over animate the inner one, so the animations don't disturb the list's
 * layout. count_down_gp and resource_bg start hidden and are switched by draw. The images set here
 * are only defaults that draw replaces.
 */
const card = bindComponent(
  node('court', { size: [CARD_WIDTH, CARD_HEIGHT] }, [
    node('card', { size: [CARD_WIDTH, CARD_HEIGHT] }, [
      sprite('bg_img', ui('huodong_img_dizsk')),
      sprite('card_img', ui('92Small/huodong_icon_zsk'), { at: [0, 210] }),
      label('name_lb', '', { at: [0, 77], style: { size: 29, color: 0xffffff, outline: 3.6 } }),
      hidden(
        frame('count_down_gp', 'pill/cocoa', { at: [0, 116], size: [168, 34] }, [
          label('count_down_lb', '剩余天数：', { style: { size: 21, color: 0xc9f78a } }),
        ]),
      ),
      frame('desc_03_gp', 'pill/cocoa', { at: [0, 30], size: [188, 34] }, [
        label('desc_03_lb', '', { size: [176, 34], style: { size: 21, outline: 2.6 } }),
      ]),
      privilegeText('desc_01', -18),
      privilegeText('desc_02', -78),
      label('reward_tip_lb', '', { at: [0, -123], style: { size: 21, color: TEXT_COLORS.stress } }),
      rewardList('reward_list', { at: [0, -175], gap: 8, cellScale: 0.66 }),
      hidden(
        frame('resource_bg', 'pill/faint', { at: [0, -232], size: [200, 32] }, [
          label('resource_tip', '每日', {
            at: [-88, 0],
            align: 'left',
            style: { size: 20, color: TEXT_COLORS.stress },
          }),
          list('resource_list', { at: [92, 0], anchor: [1, 0.5], item: dailyItem }),
        ]),
      ),
      priceButton('get_btn', '领取', { at: [0, -292], size: [186, 76] }),
    ]),
  ]),
  'ActView92NewListComp',
  {
    card: 'Node',
    bg_img: 'GameSprite',
    card_img: 'GameSprite',
    name_lb: 'Label',
    count_down_gp: 'Node',
    count_down_lb: 'Label',
    desc_01_gp: 'Node',
    desc_01_lb: 'RichText',
    desc_02_gp: 'Node',
    desc_02_lb: 'RichText',
    desc_03_gp: 'Node',
    desc_03_lb: 'Label',
    reward_tip_lb: 'Label',
    reward_list: 'ListView',
    resource_bg: 'Node',
    resource_list: 'ListView',
    get_btn: 'PriceButton',
  },
);

/**
 * The list's centre is at 74 and a card is 650 high, so the cards end at -251. The free panel
 * starts at -326 + 62 = -264, which leaves 13 between them. Its name and caption are fixed texts,
 * as the view only sets its rewards, button, red dot and visibility.
 */
export default layout(
  'activity/prefabs/views/ActView92_new',
  cardTable('特权卡', [
    list('card_list', { at: [0, 74], gap: CARD_GAP, item: card }),
    frame('free_card', 'panel/card', { at: [0, -326], size: [692, 124] }, [
      sprite('free_letter', ui('letter_flk'), { at: [-290, 4], angle: 8 }),
      label('free_name', '尊享福利卡', { at: [-232, 24], align: 'left', style: { size: 28 } }),
      label('free_tip', '每日可领：', {
        at: [-232, -16],
        align: 'left',
        style: { size: 24, color: TEXT_COLORS.stress },
      }),
      rewardList('free_reward_list', { at: [-66, 4], anchor: [0, 0.5], gap: 10, cellScale: 0.76, room: 200 }),
      priceButton('free_get_btn', '领取', { at: [234, 4], size: [186, 82], skin: 'blue' }),
      redDot('free_red_point_img', { at: [318, 38] }),
    ]),
  ]),
);
