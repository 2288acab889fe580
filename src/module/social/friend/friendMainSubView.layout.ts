/*
 * Builds the node tree of the page area in the friends window: the can shelf at the top, the list
 * with its photo booth, the button bar, and two alternatives to the list. The parts are constants
 * that the `screen` call at the end puts together. Components find their nodes by name, so a
 * renamed node needs the same change in each reference. Parts wrapped in `hidden` start invisible
 * and wait for code to show them.
 */
import {
  bindComponent,
  button,
  component,
  componentRef,
  frame,
  greyable,
  hidden,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  progressBar,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { friendPhoto } from './booth/friendPhoto';
import { friendRow } from './friendRow';

/** A slot for one of the player's cans, with its remaining time below. */
const canSlot = (i: number): NodeSpec =>
  node(`gp_can${i}`, { at: [212 * (i - 1), -74], size: [184, 150], components: [component('GameButton')] }, [
    sprite(`can${i}`, 'friend/ui/can0', { at: [0, 14] }),
    label(`lb_canTime${i}`, '', { at: [0, -62], style: { size: 24, color: TEXT_COLORS.number, outline: 3.4 } }),
  ]);

/**
 * The icon and both texts are empty here and get their content at run time. The names of the two
 * labels and the bar are used by the references in `powerGauge`.
 */
const powerFrame = frame('power', 'pill/cocoa', { at: [-238, 62], size: [214, 74] }, [
  sprite('img_liftIcon', '', { at: [-82, 6], size: [56, 56] }),
  label('lb_life', '', { at: [-50, 12], align: 'left', style: { size: 30, color: TEXT_COLORS.number, outline: 3.4 } }),
  label('lb_recoverTime', '', {
    at: [-22, 12],
    align: 'left',
    size: [92, 28],
    style: { size: 20, color: TEXT_COLORS.lightSoft },
  }),
  progressBar('bonus_points_pro_bar', { at: [8, -16], size: [116, 14], fill: 'gold' }),
  iconButton('btn_add', 'btn/plus', { at: [100, 2], scale: 0.7 }),
]);

/**
 * Connects the gauge's fields to the nodes above. Its optional `recovering` field is not
 * connected, so the gauge keeps `null` there and skips that step.
 */
const powerGauge = withComponents(
  powerFrame,
  component('PowerGauge', {
    power: componentRef('Label', 'lb_life'),
    recovery: componentRef('Label', 'lb_recoverTime'),
    bar: componentRef('commonProgressBar', 'bonus_points_pro_bar'),
  }),
);

/**
 * The slots stand at x = -212, 0 and 212. With a width of 184, that leaves gaps of 28. `tins` and
 * `times` use the same indices, so entry 1 of both belongs to the middle slot. `lb_noCan` refers
 * to the frame, not to the label inside it, so that the dark background disappears together with
 * the text.
 */
const canShelf = hidden(
  withComponents(
    node('gp_cans', { size: [720, 380] }, [
      pinned(sprite('shelf', 'friend/ui/shelf'), { bottom: 0 }),
      powerGauge,
      label('lb_myCans', '我的罐头', { at: [0, 28], style: { size: 27, color: 0xfff6d8, outline: 4 } }),
      iconButton('btn_help', 'btn/help', { at: [-318, 148], scale: 0.8 }),
      button('record_btn', '战报', { at: [260, 62], size: [128, 58], skin: 'blue' }),
      node('gp_canInfo', {}, [0, 1, 2].map(canSlot)),
      frame('lb_noCan_ground', 'pill/dark', { at: [118, -162], size: [462, 36] }, [
        label('lb_noCan', 'PS:暂无罐头，可通过占领罐头获得!', { style: { size: 21, color: TEXT_COLORS.light } }),
      ]),
    ]),
    component('CanShelf', {
      tins: [0, 1, 2].map((i) => componentRef('GameSprite', `can${i}`)),
      times: [0, 1, 2].map((i) => componentRef('Label', `lb_canTime${i}`)),
      lb_noCan: nodeRef('lb_noCan_ground'),
    }),
  ),
);

/**
 * A row places the number after the word, so the two keep their gap when the number gets longer.
 */
const friendCount = row('friend_count', { at: [-268, 0], gap: 6 }, [
  label('lb_friends', '好友', { style: { size: 24, color: TEXT_COLORS.lightSoft } }),
  label('lb_friendNum', '0/0', { style: { size: 28, color: TEXT_COLORS.number } }),
]);

/**
 * Buttons of different pages share the same space: `btn_giftAll` and `btn_refresh` are both
 * centered at x = 58, and `btn_agreeAll` overlaps them. A page must therefore show its own buttons
 * and hide the others. The anchor at the bottom center lets the bar be pinned to the lower edge.
 * `greyable` is used just for the three buttons that act on a whole list.
 */
const bottomBar = node('img_di', { size: [720, 156], anchor: [0.5, 0] }, [
  node('bar', { at: [0, 74] }, [
    friendCount,
    greyable(button('btn_giftAll', '领取并赠送', { at: [58, 0], size: [384, 104] })),
    greyable(button('btn_regectAll', '一键忽略', { at: [-168, 0], size: [250, 92], skin: 'blue' })),
    greyable(button('btn_agreeAll', '一键同意', { at: [136, 0], size: [290, 100] })),
    button('btn_refresh', '刷新', { at: [58, 0], size: [300, 100], skin: 'green' }),
    button('btn_addMe', '加我好友', { size: [300, 100] }),
  ]),
]);

/** The area in which the host platform draws the player's friends. */
const platformFriends = hidden(pinned(node('gp_wx', { size: [608, 744] }), { top: 376, bottom: 156, left: 30 }));

/**
 * Fans out the three photos: x is -172, 0 and 172, the angle 8, 0 and -8, and the middle one sits
 * 22 higher than its neighbors.
 */
const marshalPhoto = (i: number): NodeSpec =>
  node(`print${i}`, { at: [172 * (i - 1), i === 1 ? 96 : 74], angle: 8 * (1 - i) }, [
    sprite('backdrop', 'friend/ui/backdrop'),
    sprite('intrusion', `friend/ui/intrusion${i}`),
    sprite('strip', 'friend/ui/strip'),
  ]);

/** Hint for players without friends. Its photos show only the marshal, a character of the game. */
const noFriendsHint = hidden(
  node('gp_alone', { at: [-36, -90], size: [600, 400] }, [
    ...[0, 1, 2].map(marshalPhoto),
    label('lb_alone', '照相亭里还差几个朋友！', { at: [0, -48], style: { size: 27 } }),
    button('btn_recommend', '推荐好友', { at: [0, -130], size: [300, 100] }),
  ]),
);

/** The photo booth. A mask hides the part of a photo that is still inside the slot. */
const photoBooth = bindComponent(
  node('photo_booth', { size: [720, 700] }, [
    hidden(sprite('flash', 'friend/ui/flash', { at: [0, 100] })),
    node('below_slot', { at: [0, -161], size: [720, 300], components: [component('Mask')] }, [
      hidden(friendPhoto([0, 0])),
    ]),
  ]),
  'PhotoBooth',
  { flash: 'Node', photo: 'FriendPhotoComponent' },
);

/**
 * The order of the children is their stacking order. The photo booth comes between `slot_back` and
 * `slot_front`, so a photo seems to come out of the slot. The distance of 156 at the bottom equals
 * the height of the button bar, and the list ends where the bar begins. `gp_wx` has the same size
 * and distances as the list, so it can take its place. A change to one of these numbers has to be
 * made in the others too.
 */
export default layout(
  'friend/prefabs/friendMainSubView',
  screen([
    pinned(canShelf, { top: 0 }),
    pinned(sprite('slot_back', 'friend/ui/slot_back'), { top: 354, left: 22 }),
    pinned(frame('ground', 'panel/biscuit', { size: [628, 760] }), { top: 380, bottom: 156, left: 14 }),
    pinned(
      scrollerList('list', {
        size: [608, 744],
        gap: 10,
        padding: [0, 8],
        item: friendRow,
        empty: '什么都没有哦',
        hasSleepingPup: true,
      }),
      { top: 376, bottom: 156, left: 30 },
    ),
    pinned(photoBooth, { top: 0 }),
    pinned(sprite('slot_front', 'friend/ui/slot_front'), { top: 350, left: 18 }),
    pinned(bottomBar, { bottom: 0 }),
    platformFriends,
    noFriendsHint,
  ]),
);
