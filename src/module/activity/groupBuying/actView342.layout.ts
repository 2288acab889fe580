import {
  bindComponent,
  commonButton,
  frame,
  iconButton,
  label,
  layout,
  list,
  node,
  pinned,
  renderedBy,
  rewardList,
  row,
  scrollerList,
  sprite,
  stageBar,
  TEXT_COLORS,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { buyerHead } from './buyerHead';

const ui = (name: string): string => `activity/ui/342/${name}`;
const BAR_WIDTH = 560;

const discountMark = renderedBy(
  node('mark', { size: [0, 30] }, [label('lb_discount', '', { style: { size: 23, outline: 3.2 } })]),
  'ActView342PlayerPbDiscountComponent',
);

const giftRow = renderedBy(
  frame('gift', 'panel/card', { size: [692, 118] }, [
    row('goods', { at: [-330, 3], anchor: [0, 0.5], gap: 16 }, [
      rewardList('rewardList', { gap: 6, cellScale: 0.78, room: 186 }),
      node('words', {}, [
        label('giftTitle', '', { at: [0, 21], align: 'left', size: [220, 36], style: { size: 26 } }),
        label('limitTxt', '', { at: [0, -21], align: 'left', style: { size: 23, color: TEXT_COLORS.stress } }),
      ]),
    ]),
    priceButton('buyBtn', '购买', { at: [256, 3], size: [154, 78] }),
  ]),
  'ActView342Component',
);

const nextGift = bindComponent(
  frame('nextGift', 'panel/leather', { size: [692, 106] }, [
    row('next_goods', { at: [-330, 0], anchor: [0, 0.5], gap: 16 }, [
      rewardList('nextRewardList', { gap: 6, cellScale: 0.72, room: 170 }),
      label('openTip', '', { align: 'left', size: [286, 80], style: { size: 23, color: TEXT_COLORS.lightSoft } }),
    ]),
    label('price_caption', '劲爆价', { at: [272, 22], style: { size: 23, color: TEXT_COLORS.lightSoft } }),
    label('price', '', { at: [272, -16], style: { size: 34, color: TEXT_COLORS.number } }),
  ]),
  'ActView342NextGiftComponent',
  { price: 'Label', nextRewardList: 'ListView', openTip: 'Label' },
);

const scene = node('scene', { size: [692, 250] }, [
  sprite('pull', ui('pull')),
  sprite('img_title', '', { at: [-36, 80], scale: 0.6 }),
  sprite('rope', ui('rope'), { at: [-232, 66], anchor: [0.5, 1], size: [12, 60] }, { type: 'tiled' }),
  node('parcel', { at: [-232, 0] }, [
    sprite('parcel_picture', ui('parcel')),
    sprite('discountBg', ui('badge'), { at: [62, -22], scale: 0.8 }),
    label('discountNum', '', {
      at: [62, -22],
      style: { size: 30, color: 0xffffff, outline: 4, outlineColor: 0x6e1710 },
    }),
  ]),
  iconButton('helpBtn', 'btn/help', { at: [308, 90], scale: 0.9 }),
]);

const groupGift = frame('groupGift', 'panel/card', { size: [692, 296] }, [
  stageBar('progressBar', { at: [0, 122], size: [BAR_WIDTH, 26], fill: 'gold' }),
  frame('marks_bg', 'pill/cocoa', { at: [0, 84], size: [BAR_WIDTH + 90, 38] }),
  list('pbDiscountList', { at: [-BAR_WIDTH / 2, 84], anchor: [0, 0.5], item: discountMark }),
  row('group_goods', { at: [-330, 12], anchor: [0, 0.5], gap: 6 }, [
    rewardList('groupGiftRewardList2', { gap: 6, cellScale: 0.78, room: 276 }),
    rewardList('groupGiftRewardList1', { gap: 6, cellScale: 0.78, room: 180 }),
  ]),
  row('buyers', { at: [-326, -66], anchor: [0, 0.5], gap: 10 }, [
    list('playerHeadList', { gap: -8, item: buyerHead }),
    label('groupGiftBuyTips', '', { style: { size: 24, color: TEXT_COLORS.stress } }),
  ]),
  row('price_line', { at: [236, 44], gap: 6 }, [
    label('price_caption2', '拼团价', { style: { size: 23 } }),
    sprite('groupGiftCostIcon', '', { size: [40, 40] }),
    label('groupGiftPrice', '', { style: { size: 30, color: TEXT_COLORS.warning } }),
  ]),
  commonButton('groupGiftBuyBtn', '购买', { at: [236, -16], size: [190, 78] }),
  label('giftLimit', '', { at: [236, -76], style: { size: 21, color: TEXT_COLORS.soft } }),
  label('back_tip', '*活动结束将邮件返还超出最终定价的钻石', {
    at: [-326, -114],
    align: 'left',
    style: { size: 21, color: TEXT_COLORS.soft },
  }),
]);

export default layout(
  'activity/prefabs/views/ActView342',
  node('root', { size: [720, 830] }, [
    pinned(scene, { top: 0 }),
    pinned(groupGift, { top: 256 }),
    pinned(nextGift, { top: 558 }),
    pinned(
      scrollerList('rmbGiftList', {
        size: [720, 160],
        item: giftRow,
        gap: 8,
        padding: [0, 4],
        empty: '暂无已解锁礼包',
      }),
      { top: 670, bottom: 0 },
    ),
  ]),
);
