/*
 * Lays out the window that sells the paid rewards of the stage pass. It gives no tray captions, so
 * `passPanel` uses its default ones.
 */
import { frame, label, layout, TEXT_COLORS } from '#component/kit';
import { passPanel } from './passPanelElements';

export default layout(
  'activity/prefabs/views/ActView5Reward',
  passPanel({
    title: '通关战令',
    timeCaption: '购买倒计时:',
    texts: [
      frame('promise', 'bubble/body', { at: [90, 30], size: [340, 110] }, [
        label('promise_text', '打败首领，两边的奖励都是你的', {
          size: [300, 84],
          style: { size: 29, color: TEXT_COLORS.warning },
        }),
      ]),
    ],
  }),
);
