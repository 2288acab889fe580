import { label, layout, node, rewardTray, row, TEXT_COLORS, window } from '#component/kit';

export default layout(
  'activity/prefabs/views/ActRewardPreview',
  window({ title: '下轮预览', size: [620, 400], canClose: false }, [
    row('time', { at: [0, 96], background: 'pill/cocoa', size: [0, 46], padding: [24, 0], align: 'none' }, [
      label('time_caption', '距离下轮开启：', { style: { size: 25, color: TEXT_COLORS.lightSoft } }),
      label('countdownLb', '', { style: { size: 25, color: 0xc9f78a } }),
    ]),
    rewardTray('rewards', { at: [0, -18], size: [560, 150] }),
    label('desc', '每完成一轮，就能带走一份奖励', { at: [0, -128], style: { size: 24, color: TEXT_COLORS.soft } }),
    node('below', { at: [0, -244] }, [
      label('hint', '点击空白区域关闭', { style: { color: TEXT_COLORS.lightSoft, outline: 3 } }),
    ]),
  ]),
);
