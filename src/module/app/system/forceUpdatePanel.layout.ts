import { button, label, layout, window } from '#component/kit';

export default layout(
  'resources/prefabs/view/net/forceUpdatePanel',
  window({ title: '提示', size: [648, 420], canClose: false }, [
    label('lb_tip', '检测到客户端版本更新，请重新启动游戏', {
      at: [0, 46],
      size: [520, 150],
      style: { size: 28, lineHeight: 42 },
    }),
    button('btn_restart', '重新启动', { at: [0, -110] }),
  ]),
);
