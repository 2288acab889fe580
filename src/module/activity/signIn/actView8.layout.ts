/*
 * Builds the full-screen monthly sign-in, with the socks on lines above and the thief and the sign
 * button at the bottom. Lines and list both take their spacing from SOCK_DISTANCE_Y, which keeps
 * the rows of the grid in step with the lines.
 */
import {
  commonButton,
  cornerTitle,
  frame,
  greyable,
  iconButton,
  layout,
  node,
  pinned,
  plainBackground,
  redDot,
  richText,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { SOCK_DISTANCE_Y, sockDay, ui } from './sockDay';

/**
 * The list is exactly five rows high, one for each line; further rows are reached by scrolling
 * while the lines stay in place.
 */
const washingLines = node('washing', { size: [720, 870] }, [
  ...[-344, 344].map((x, i) => sprite(`post${i}`, ui('post'), { at: [x, 0] })),
  ...[0, 1, 2, 3, 4].map((row) => sprite(`line${row}`, ui('line'), { at: [0, 417 - SOCK_DISTANCE_Y * row] })),
  scrollerList('signList', {
    at: [0, 94],
    size: [680, 5 * SOCK_DISTANCE_Y],
    type: 'grid',
    item: sockDay,
    props: { needPlayAnimation: false },
  }),
]);

/**
 * The negative x scale mirrors the thief. Its anchor at the feet keeps it on the ground while
 * ActView8 changes scaleY. Counter and button share the center x 224: 74 + 150 and 64 + 160.
 */
export default layout(
  'activity/prefabs/views/ActView8',
  screen([
    plainBackground(0x5da83e, 640),
    pinned(sprite('ground', ui('ground')), { bottom: -10 }),
    pinned(washingLines, { bottom: 214 }),
    pinned(sprite('thief', ui('thief'), { scale: [-1.32, 1.32], anchor: [0.5, 0] }), { bottom: 10, right: 16 }),
    pinned(
      frame('count', 'pill/cocoa', { size: [300, 54] }, [
        richText('signTips', 0, { style: { fontSize: 28, color: TEXT_COLORS.lightSoft } }),
      ]),
      { bottom: 166, left: 74 },
    ),
    pinned(greyable(commonButton('signBtn', '签到', { size: [320, 108] })), { bottom: 38, left: 64 }),
    pinned(redDot('sign_dot'), { bottom: 118, left: 362 }),
    cornerTitle('每日签到', 'lb_title', 'bannerImg'),
    pinned(iconButton('helpBtn', 'btn/help'), { top: 14, right: 92 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]),
);
