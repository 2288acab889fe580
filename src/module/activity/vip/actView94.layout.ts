import {
  bindComponent,
  button,
  component,
  cornerTitle,
  costButton,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  pinned,
  pinnedToScreen,
  progressBar,
  redDot,
  rewardList,
  richText,
  row,
  scaledWithHeight,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

const ui = (name: string): string => `activity/ui/94/${name}`;

/** Height of the part below the hall, in pixels. */
const LOWER_HEIGHT = 676;
const BEARERS = ['bearer1', 'bearer2', 'bearer3', 'bearer4', 'bearer5', 'bearer6'];

/** Sofa and poles sway together. */
const withSway = (spec: NodeSpec): NodeSpec => withComponents(spec, component('SwayAnimation', { y: 5, seconds: 1.7 }));

/** The marshal in the sedan chair, with the bearers. The origin is the ground at their feet. */
const sedanChair = bindComponent(
  node('litter', { size: [720, 10] }, [
    withSway(
      node('seat', { at: [0, 218] }, [
        sprite('sofa', ui('sofa'), { at: [0, 50] }),
        sprite('passenger', ui('passenger'), { at: [0, -62], anchor: [0.5, 0] }),
      ]),
    ),
    ...BEARERS.map((name) => hidden(sprite(name, ui(name), { at: [0, -12], anchor: [0.5, 0] }))),
    withSway(sprite('poles', ui('poles'), { at: [0, 198] })),
  ]),
  'SedanChair',
  Object.fromEntries(BEARERS.map((name) => [name, 'Node'])),
);

const levelTab = bindComponent(
  node('level', { size: [116, 124] }, [
    hidden(frame('node_select', ui('chosen'), { size: [118, 128] })),
    sprite('item_icon', ui('crown'), { scale: 0.8 }),
    label('lb_level', '', { at: [0, -19], size: [86, 32], style: { size: 25, color: 0xffffff, outline: 3.6 } }),
    hidden(sprite('lock', ui('lock'), { at: [0, 30] })),
    redDot('dot', { at: [44, 46] }),
  ]),
  'PrivilegeItem',
  { node_select: 'Node', item_icon: 'GameSprite', lb_level: 'Label', lock: 'Node', dot: 'Node' },
);

const privilegeRow = bindComponent(
  frame('privilege', ui('row'), { size: [336, 44] }, [
    sprite('paw', ui('paw'), { at: [-144, 0] }),
    richText('rt_desc', 290, { at: [-122, 0], anchor: [0, 0.5], style: { fontSize: 24, lineHeight: 30 } }),
  ]),
  'VipDescIine',
  { rt_desc: 'RichText' },
);

/** Price of the gift. The whole node is hidden until the player has reached the level. */
const price = node('node_price', {}, [
  node('showNode1', { at: [176, -78] }, [
    row('origin', { gap: 2 }, [
      label('lb_origin', '原价：', { style: { size: 25, color: TEXT_COLORS.soft } }),
      sprite('icon_price_origin', '', { size: [36, 36] }),
      label('lb_price_origin', '', { style: { size: 26, color: TEXT_COLORS.soft } }),
    ]),
    frame('strike', 'battle/ui/line', { at: [34, 0], size: [118, 5], color: 0xd44c31 }),
  ]),
  node('node_buy', { at: [0, -200] }, [
    costButton('btn_buy', '购买', { size: [340, 108] }),
    redDot('buy_dot', { at: [160, 46] }),
  ]),
  node('showNode2', { at: [232, -198], angle: -8 }, [
    sprite('tag', ui('tag')),
    label('lb_discount', '', {
      at: [-8, 0],
      style: { size: 30, color: TEXT_COLORS.number, outline: 3, outlineColor: 0x6e1710 },
    }),
  ]),
]);

const vipPage = bindComponent(
  pinned(
    node('vipPage', { size: [720, 1280] }, [
      cornerTitle('VIP', 'lb_title'),
      pinned(
        node('block', { size: [720, 540] }, [
          frame('sheet', 'panel/sheet', { at: [0, 64], size: [688, 412] }, [
            label('lb_rights', '贵族特权', { at: [-314, 164], align: 'left', style: { size: 30, color: 0x8b3fa8 } }),
            list('list_desc', {
              at: [-154, 140],
              anchor: [0.5, 1],
              type: 'vertical',
              gap: 5,
              room: 336,
              item: privilegeRow,
            }),
          ]),
          frame('offer', 'panel/biscuit', { at: [176, 66], size: [296, 370] }, [
            label('lb_offer', '专属特惠', { at: [0, 150], style: { size: 30, color: TEXT_COLORS.warning } }),
            rewardList('gp_reward', { at: [0, 16], size: [224, 224], type: 'grid', gap: [6, 6], cellScale: 0.97 }),
          ]),
          price,
          label('lb_lock_tip', '', {
            at: [0, -200],
            size: [660, 40],
            style: { size: 28, color: TEXT_COLORS.light, outline: 4, outlineColor: 0x3b1c56 },
          }),
        ]),
        { bottom: 0 },
      ),
    ]),
    { top: 0, bottom: 0, left: 0, right: 0 },
  ),
  'VipPage',
  {
    lb_title: 'Label',
    list_desc: 'ListView',
    gp_reward: 'ListView',
    node_price: 'Node',
    lb_lock_tip: 'Label',
    lb_price_origin: 'Label',
    icon_price_origin: 'GameSprite',
    showNode1: 'Node',
    showNode2: 'Node',
    btn_buy: 'ColorCostBtnComponent',
    buy_dot: 'Node',
    lb_discount: 'Label',
  },
);

/** Progress towards the next VIP level, which depends on the total of all purchases. */
const progress = node('gp_top', { size: [270, 80] }, [
  progressBar('pb_vipExp', { at: [18, 16], size: [234, 32], fill: 'gold', textSize: 22 }),
  sprite('crown', ui('crown'), { at: [-108, 18], scale: 0.62 }),
  label('lb_curVip', '', { at: [-108, 5], style: { size: 20, color: 0xffffff, outline: 3, outlineColor: 0x8a3d0c } }),
  row('gp_more', { at: [14, -22], gap: 6 }, [
    label('lb_more', '再充值', {
      style: { size: 24, color: TEXT_COLORS.lightSoft, outline: 3, outlineColor: 0x3b1c56 },
    }),
    label('blb_num', '', { style: { size: 26, color: TEXT_COLORS.number, outline: 3, outlineColor: 0x3b1c56 } }),
    label('lb_next', '到达', { style: { size: 24, color: TEXT_COLORS.lightSoft, outline: 3, outlineColor: 0x3b1c56 } }),
  ]),
]);

export default layout(
  'activity/prefabs/views/ActView94',
  screen([
    pinned(sprite('hall', ui('hall')), { bottom: LOWER_HEIGHT }),
    pinned(scaledWithHeight(sedanChair, 1280), { bottom: LOWER_HEIGHT + 60 }),
    pinnedToScreen(sprite('wall', ui('wall'), { size: [720, LOWER_HEIGHT] }), { bottom: 0 }),
    pinned(
      scrollerList('scl_vip', {
        size: [712, 128],
        type: 'horizontal',
        gap: 2,
        item: levelTab,
        props: { autoFitCenter: true, needPlayAnimation: false },
      }),
      { bottom: 542 },
    ),
    vipPage,
    pinned(progress, { top: 86, right: 128 }),
    pinned(button('btn_goRecharge', '充值', { size: [110, 58], skin: 'green' }), { top: 92, right: 10 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 12 }),
  ]),
);
