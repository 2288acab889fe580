/*
 * Lays out a dialog with one message above a cancel and a confirm button. The window gets
 * `canClose: false`, so the choice is left to these buttons.
 */
import { button, label } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';

export default layout(
  'login/prefabs/view/login/maintainedTipsDialogView',
  window({ title: '提示', size: [648, 460], canClose: false }, [
    label('lb_tip', '', { at: [0, 46], size: [540, 210], style: { size: 28, lineHeight: 40 } }),
    button('btn_cancel', '取消', { at: [-130, -130], skin: 'blue' }),
    button('btn_confirm', '确认', { at: [130, -130] }),
  ]),
);
