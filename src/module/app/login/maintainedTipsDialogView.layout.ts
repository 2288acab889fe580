import { button, buttonRow, label, layout, window } from '#component/kit';

export default layout(
  'login/prefabs/view/login/maintainedTipsDialogView',
  window({ title: '提示', size: [648, 460], canClose: false }, [
    label('lb_tip', '', { at: [0, 46], size: [540, 210], style: { size: 28, lineHeight: 40 } }),
    buttonRow([button('btn_cancel', '取消', { skin: 'purple' }), button('btn_confirm', '确认')], {
      at: [0, -130],
      gap: 44,
    }),
  ]),
);
