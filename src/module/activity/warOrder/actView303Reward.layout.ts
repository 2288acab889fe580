/*
 * Lays out the window that sells the paid rewards of the honor pass, filling `passPanel` with a
 * title, a countdown caption, tray captions and a bubble.
 */
import { frame, label, layout, TEXT_COLORS } from '#component/kit';
import { passPanel } from './passPanelElements';

export default layout(
  'activity/prefabs/views/ActView303Reward',
  passPanel({
    title: '荣耀战令',
    timeCaption: '活动倒计时:',
    captions: ['购买后总计可解锁以下奖励', '现在购买可立即解锁'],
    texts: [
      frame('promise', 'bubble/body', { at: [90, 30], size: [340, 110] }, [
        label('promise_text', '奖励通过等级提升获得', {
          size: [300, 84],
          style: { size: 29, color: TEXT_COLORS.warning },
        }),
      ]),
    ],
  }),
);
