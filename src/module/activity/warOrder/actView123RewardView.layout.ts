/*
 * Describes the purchase panel of the daily task pass, adding a speech bubble, the reached level
 * and an optional button to the shared panel elements.
 */
import { button, frame, hidden, label, layout, row, TEXT_COLORS } from '#component/kit';
import { passPanel } from './passPanelElements';

/**
 * Built ahead of the layout because its caption needs another name: ActView123RewardView looks the
 * label up as `go_text`. It starts hidden and is shown only if a text is given.
 */
const goButton = button('btn_go', '前往', { at: [206, -118], size: [150, 68], skin: 'green' });
const [caption] = goButton.children!;

export default layout(
  'activity/prefabs/views/ActView123RewardView',
  passPanel({
    title: '历练战令',
    timeCaption: '倒计时:',
    texts: [
      frame('promise', 'bubble/body', { at: [90, 46], size: [340, 110] }, [
        label('promise_text', '解锁历练战令全部内容悬赏', {
          size: [300, 84],
          style: { size: 29, color: TEXT_COLORS.warning },
        }),
      ]),
      row('reached', { at: [90, -44], gap: 8 }, [
        label('reached_caption', '等级', { style: { size: 28 } }),
        label('useLb_1', '', { style: { size: 34, color: TEXT_COLORS.warning } }),
      ]),
      hidden({ ...goButton, children: [{ ...caption, name: 'go_text' }] }),
    ],
  }),
);
