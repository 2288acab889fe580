/*
 * Lays out the sign-in page of the game club: socks on a washing line, a counter of signed days
 * and a button that can be greyed out. The counter's label starts empty.
 */
import { commonButton, frame, greyable, label, node, pinned, scrollerList, sprite, TEXT_COLORS } from '#component/kit';
import { SOCK_DISTANCE_X, SOCK_DISTANCE_Y, sockDay, ui } from '../signIn/sockDay';
import { GO_BUTTON_OPTIONS, heading, welfarePage } from './communityElements';

/**
 * Distance between the two lines. The gap between the list's rows is this minus `SOCK_DISTANCE_Y`,
 * 0.45 of a sock distance, so rows and lines keep the same spacing when the factor changes.
 */
const LINE_DISTANCE = 1.45 * SOCK_DISTANCE_Y;
/** Additional height in pixels, because today's sock is larger than the others and would be cut off. */
const EXTRA_HEIGHT = 16;

/** Washing line with the days of the sign-in, four in each row. */
const washingLine = node('washing', { size: [604, 2 * LINE_DISTANCE + EXTRA_HEIGHT] }, [
  ...[0, 1].map((row) => sprite(`line${row}`, ui('line'), { at: [0, 148 - LINE_DISTANCE * row], size: [604, 30] })),
  scrollerList('signList', {
    at: [0, 0],
    size: [4 * 1.25 * SOCK_DISTANCE_X, 2 * LINE_DISTANCE + EXTRA_HEIGHT],
    type: 'grid',
    padding: [0, EXTRA_HEIGHT],
    gap: [0.25 * SOCK_DISTANCE_X, LINE_DISTANCE - SOCK_DISTANCE_Y],
    item: sockDay,
    props: { needPlayAnimation: false },
  }),
]);

/**
 * The thief's negative horizontal scale mirrors the picture without changing its size of 0.84.
 */
export default welfarePage(
  'communityWelfare/prefabs/CommunityWelfareGameSign',
  [
    heading('签到活动', 4),
    pinned(label('lb_rule', '每天打开一次游戏圈，就多一只袜子', { style: { size: 25 } }), { top: '12%' }),
    pinned(washingLine, { top: '22%' }),
    pinned(
      frame('count', 'pill/cocoa', { size: [240, 48] }, [
        label('lb_signCount', '', { style: { size: 26, color: TEXT_COLORS.lightSoft } }),
      ]),
      { bottom: '5%', left: 70 },
    ),
    pinned(sprite('thief', ui('thief'), { scale: [-0.84, 0.84], anchor: [0.5, 0] }), { bottom: 10, right: -4 }),
  ],
  [pinned(greyable(commonButton('btn_go', '签到', GO_BUTTON_OPTIONS)), { bottom: 24 })],
);
