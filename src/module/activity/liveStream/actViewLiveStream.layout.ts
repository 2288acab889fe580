import {
  bindComponent,
  button,
  commonButton,
  component,
  componentRef,
  cornerTitle,
  effect,
  FILL_PARENT,
  frame,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  pinned,
  pinnedToScreen,
  redDot,
  resourceItem,
  richText,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  title,
  withComponents,
} from '#component/kit';
import { goodsStrip } from './goodsStrip';
import { liveRoom, ui, withPorters } from './liveRoomElements';

const hiddenGlow = (name: string): NodeSpec =>
  hidden(effect(name, 'ui_wupinkuang', { scale: 1.1 }, { defaultAnimation: 'ui_wupinkuang' }));

const DISCOUNT_TEXT_STYLE = { size: 25, color: TEXT_COLORS.number, outline: 2.8, outlineColor: 0x6e1710 };

/** Size of the goods in the middle, in pixels. The others are scaled down. */
const GOODS_SIZE = 126;

const goodsCell = bindComponent(
  node('goods', { size: [GOODS_SIZE, GOODS_SIZE] }, [
    hiddenGlow('item_spine'),
    itemCell('baseItem', { width: 118 }),
    hidden(sprite('chosen', 'item_frame/chosen', { scale: 1.08 })),
    hidden(sprite('img_get', ui('sold_out'), { at: [0, 4] })),
    node('price_tag', { at: [40, 46], angle: -8 }, [
      hidden(
        frame('bg_discount', ui('tag'), { size: [68, 40] }, [label('discount', '', { style: DISCOUNT_TEXT_STYLE })]),
      ),
    ]),
  ]),
  'ActViewLiveStreamComp',
  {
    baseItem: 'BaseItem',
    discount: 'Label',
    bg_discount: 'GameSprite',
    img_get: 'GameSprite',
    item_spine: 'GameSpine',
    chosen: 'Node',
  },
);

const CAPTION_STYLE = { size: 22, color: TEXT_COLORS.number, outline: 3.2 };

const goodsList = goodsStrip('goods_strip', {
  at: [0, 166],
  size: [680, 170],
  item: goodsCell,
  gap: 8,
  ends: [
    node('cart', { at: [20, -4] }, [
      sprite('cart_picture', ui('cart')),
      label('lb_cart', '小黄车', { at: [-4, -6], style: { size: 25, color: 0x7a3d14 } }),
    ]),
    node('tomorrow', { at: [-20, 4] }, [
      sprite('tomorrow_picture', ui('tomorrow')),
      label('lb_tomorrow', '零点上新', { at: [0, -64], style: CAPTION_STYLE }),
    ]),
  ],
});

const outlinedText = (size: number) => ({ fontSize: size, color: 0xffffff, outlineWidth: 3.4, outlineColor: 0x235c1f });

const refreshButton: NodeSpec = {
  ...button('btn_refresh', '', { at: [220, -218], size: [200, 80], skin: 'green' }),
  children: [
    row('refresh_face', { at: [0, 4], gap: 8 }, [
      label('lb_refresh', '刷新', { style: { ...outlinedText(29), size: 29 } }),
      bindComponent(
        row('costBar', { gap: 2, size: [0, 40] }, [
          sprite('spriteIcon', '', { size: [36, 36] }),
          richText('labelNum', 0, { style: outlinedText(25) }),
        ]),
        'FeeBar',
        { spriteIcon: 'GameSprite', labelNum: 'RichText' },
      ),
    ]),
  ],
};

const shopPanel = bindComponent(
  frame('stall', ui('stall'), { size: [736, 590] }, [
    frame('lane', ui('lane'), { at: [0, 166], size: [680, 164] }),
    withPorters(goodsList),
    frame('explaining', 'pill/red', { at: [0, 246], size: [104, 40] }, [
      label('lb_explaining', '讲解中', { at: [0, 1], style: DISCOUNT_TEXT_STYLE }),
    ]),
    row('name_line', { at: [-316, 40], anchor: [0, 0.5], gap: 22 }, [
      label('lb_item_name', '', { style: { size: 36 } }),
      label('lb_item_limit', '', { style: { size: 23, color: TEXT_COLORS.warning } }),
    ]),
    row('price', { at: [316, 40], anchor: [1, 0.5], gap: 4 }, [
      label('lb_special', '特惠价：', { style: { size: 27, color: TEXT_COLORS.soft } }),
      sprite('icon_price', '', { size: [48, 48] }),
      label('lb_price', '', { style: { size: 40, color: TEXT_COLORS.warning } }),
    ]),
    label('lb_genuine', '【官方正品保证】', {
      at: [-322, -6],
      align: 'left',
      style: { size: 22, color: TEXT_COLORS.stress },
    }),
    node('usual', { at: [284, -6] }, [
      label('lb_usual', '', { style: { size: 26, color: TEXT_COLORS.soft } }),
      frame('usual_line', 'battle/ui/line', { size: [64, 5], color: 0xd44c31 }),
    ]),
    commonButton('btn_ope', '购买', { at: [0, -96], size: [400, 112] }),
    button('btn_preview', '奖励预览', { at: [-220, -218], size: [200, 80], skin: 'blue' }),
    button('btn_bag', '料理背包', { at: [0, -218], size: [200, 80], skin: 'brown' }),
    redDot('bag_dot', { at: [92, -184] }),
    refreshButton,
  ]),
  'GoodsDetail',
  {
    lb_item_name: 'Label',
    lb_item_limit: 'Label',
    btn_ope: 'CommonButtonComponent',
    icon_price: 'GameSprite',
    lb_price: 'Label',
    usual: 'Node',
    lb_usual: 'Label',
  },
);

const dishCell = itemCell(
  'dish',
  {
    type: 'ActViewLiveStreamBagItem',
    isLarge: true,
    width: 112,
    countSize: 37,
    props: { touchEnable: true, chooseSpine: componentRef('GameSpine', 'chooseSpine') },
  },
  [hiddenGlow('chooseSpine')],
);

/** Panel with the gifts. It covers the shop and leaves the phone visible. */
const giftPanel = bindComponent(
  frame('ActViewLiveStreamRefresh', 'window/leather', { size: [690, 500] }, [
    withComponents(node('bag_room', { size: [690, 500] }), component('BlockInput')),
    label('lb_gifts', '赠送礼物', { at: [0, 146], style: { size: 27 } }),
    list('list_bag', { at: [0, 62], gap: 10, item: dishCell }),
    label('lb_dish', '', { at: [0, -52], size: [600, 68], style: { size: 24, color: TEXT_COLORS.soft } }),
    commonButton('btnUse', '使用', { at: [0, -148], size: [300, 92] }),
    title('料理背包', [0, 243], 'bag_title'),
    iconButton('close_btn', 'btn/close', { at: [326, 232] }),
  ]),
  'LiveStreamBag',
  { list_bag: 'ListView', lb_dish: 'Label', btnUse: 'GameButton' },
);

const streamWithEvents = bindComponent(
  node('news', { size: [720, 1280] }, [liveRoom(), pinnedToScreen(shopPanel, { bottom: -8 })]),
  'LiveStreamNews',
  {
    room: 'LiveRoom',
    playerHeadList: 'LiveStreamLayout',
  },
);

export default layout(
  'activity/prefabs/views/ActViewLiveStream',
  screen([
    pinned(streamWithEvents, FILL_PARENT),
    cornerTitle('直播间'),
    pinned(resourceItem('money'), { top: 14, right: 200 }),
    pinned(iconButton('btn_help', 'btn/help'), { top: 14, right: 92 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
    hidden(tapLayer('touch')),
    hidden(pinned(giftPanel, { bottom: 24 })),
  ]),
);
