/*
 * Defines one row that serves all pages of the friends window. The photo, name and status are
 * shared, while each page has a group of its own elements on top. These groups start hidden, and
 * `FriendViewItemComponent` fills the row and receives the taps. Because the groups overlap, only
 * the one for the current page should be visible.
 */
import {
  button,
  commonButton,
  component,
  componentRef,
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  redDot,
  renderedBy,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { friendPhoto } from './booth/friendPhoto';

/**
 * The width equals that of the list in `friendMainSubView`, so a row fills it from side to side.
 */
const ROW_SIZE: [width: number, height: number] = [608, 136];
/** Horizontal position of the photo strip at the left side of the rows. */
const PHOTO_STRIP_X = -206;

/**
 * The height follows from the font size: size 20 gives 28, which leaves room above and below the
 * characters.
 */
const textLabel = (name: string, at: [number, number], width: number, size: number, color: number): NodeSpec =>
  label(name, '', { at, align: 'left', size: [width, size * 1.4], style: { size, color } });

/** Creates a group of nodes that is visible only in the rows of one page. */
const pageGroup = (name: string, children: NodeSpec[]): NodeSpec => hidden(node(name, { at: [236, 0] }, children));

/**
 * `children` comes after the spread, so it replaces any children that `commonButton` has set. The
 * heart and the red dot would be lost if the order were reversed.
 */
const friendElements = pageGroup('gp_friend', [
  {
    ...commonButton('btn_gift', '', { size: [84, 68], skin: 'green' }),
    children: [
      label('text', ''),
      sprite('gift', 'friend/ui/heart', { at: [0, 4] }),
      redDot('gift_dot', { at: [36, 30] }),
    ],
  },
]);

/**
 * The buttons are 56 high and their centers 60 apart, which leaves a gap of 4 between them.
 */
const requestElements = pageGroup('gp_apply', [
  button('btn_agree', '同意', { at: [-8, 30], size: [118, 56], skin: 'green' }),
  button('btn_refuse', '忽略', { at: [-8, -30], size: [118, 56], skin: 'blue' }),
]);

const recommendElements = pageGroup('gp_recomend', [
  button('btn_apply', '加好友', { at: [-14, 0], size: [136, 66], skin: 'green' }),
]);

/**
 * Positions are relative to the group, which is at x = 236. `can_owner` at -328 is thus at -92 in
 * the row, in line with the name above. The `presence` row starts at the same point, so the two
 * can't be shown together.
 */
const canElements = pageGroup('gp_can', [
  sprite('can_img', '', { at: [-93, 14], size: [92, 62] }),
  label('lb_canTime', '', { at: [-93, -40], size: [100, 30], style: { size: 21, color: TEXT_COLORS.stress } }),
  label('can_owner', '归属人', { at: [-328, 0], align: 'left', style: { size: 20, color: TEXT_COLORS.soft } }),
  textLabel('can_playerName', [-266, 0], 126, 20, TEXT_COLORS.text),
  commonButton('btn_capture', '占领', { at: [8, 0], size: [102, 62], skin: 'purple' }),
]);

/**
 * Elements for rows with the player's master or a pet: a badge with the role, the amount earned for the master, and the
 * button that ends the relation.
 */
const petElements = pageGroup('gp_pet', [
  sprite('img_petBg', '', { at: [-124, 36] }),
  row('tribute', { at: [-13, 36], gap: 4 }, [
    label('lb_devoteDesc', '', { style: { size: 20, color: TEXT_COLORS.soft } }),
    label('lb_devote', '', { style: { size: 20, color: TEXT_COLORS.stress } }),
  ]),
  commonButton('btn_conquer', '放生', { at: [-8, -20], size: [126, 64], skin: 'blue' }),
]);

/**
 * Covers nearly the whole row and is itself a button, so a tap anywhere on it counts. Its picture
 * is at the same x as the photo strip of other rows.
 */
const freePetSlot = hidden(
  node('gp_noPet', { size: [592, 120], components: [component('GameButton')] }, [
    frame('vacancy_ground', 'panel/biscuit', { size: [592, 112] }),
    sprite('img_noPetBg', '', { at: [-206, 0] }),
    label('lb_noPet', '', { at: [56, 0], size: [420, 40], style: { size: 25, color: TEXT_COLORS.text } }),
  ]),
);

/** The row for all player lists of the friends window. */
export const friendRow = renderedBy(
  node('friend_row', { size: ROW_SIZE }, [
    frame('img_bg', 'common/common_img_touxiangditu', { at: [56, 0], size: [484, 130] }),
    node('gp_base', {}, [
      friendPhoto([PHOTO_STRIP_X, 0]),
      textLabel('lb_name', [-92, 36], 260, 26, TEXT_COLORS.text),
      row('presence', { at: [-92, 0], anchor: [0, 0.5], gap: 6 }, [
        sprite('here', 'friend/ui/here'),
        label('away', '离线', { style: { size: 21, color: TEXT_COLORS.soft } }),
        label('lb_online', '', { style: { size: 22 } }),
      ]),
      textLabel('lb_risk', [56, -36], 90, 21, TEXT_COLORS.soft),
      textLabel('lb_fightCap', [-92, -36], 220, 22, TEXT_COLORS.soft),
    ]),
    friendElements,
    requestElements,
    recommendElements,
    canElements,
    petElements,
    freePetSlot,
  ]),
  'FriendViewItemComponent',
  {
    btn_gift: 'onBtnGiftTap',
    btn_agree: 'onBtnAgreeTap',
    btn_refuse: 'onBtnRefuseTap',
    btn_apply: 'onBtnApplyTap',
    btn_capture: 'onBtnCaptureTap',
    btn_conquer: 'onBtnConquerTap',
    gp_noPet: 'onGpNoPetTap',
  },
  {
    can_playerName: componentRef('Label', 'can_playerName'),
    lb_fightCap: componentRef('Label', 'lb_fightCap'),
    lb_canTime: componentRef('Label', 'lb_canTime'),
  },
);
