/*
 * Lays out the page for the official live stream, with a picture, a time and a button for the
 * reservation.
 */
import { commonButton, frame, greyable, label, pinned, sprite, TEXT_COLORS } from '#component/kit';
import { GO_BUTTON_OPTIONS, heading, ui, welfarePage } from './communityElements';

/**
 * `lb_time` starts empty and has no default text, while the button can be greyed out as a whole.
 */
export default welfarePage(
  'communityWelfare/prefabs/LiveSteamOffice',
  [
    heading('官方直播', 7),
    pinned(sprite('img_ad', ui('ad')), { top: '17%' }),
    pinned(label('lb_hint', '预约后，开播时游戏里会提醒你', { style: { size: 25 } }), { top: '88%' }),
    pinned(
      frame('time', 'pill/cocoa', { size: [400, 54] }, [
        label('lb_time', '', { style: { size: 28, color: TEXT_COLORS.number } }),
      ]),
      { top: '77%' },
    ),
  ],
  [pinned(greyable(commonButton('btn_go', '预约直播', GO_BUTTON_OPTIONS)), { bottom: 24 })],
);
