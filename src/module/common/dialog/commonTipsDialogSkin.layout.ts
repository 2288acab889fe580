/*
 * Lays out a dialog with a scrollable message, a checkbox row and two answer buttons.
 */
import {
  buttonRow,
  checkBox,
  column,
  columnWindow,
  commonButton,
  layout,
  node,
  richText,
  scroller,
} from '#component/kit';

/**
 * The scroller, its texts and the checkbox row share this width. The paper is 32 wider, so 532.
 */
const TEXT_WIDTH = 500;
const centeredText = (name: string, fontSize: number) =>
  richText(name, TEXT_WIDTH, { style: { fontSize, lineHeight: 42, horizontalAlign: 'center' } });

/**
 * With `canClose: false`, `answers` names the two buttons that answer the question, so these names
 * must match the buttons in the row below.
 */
export default layout(
  'resources/prefabs/view/common/CommonTipsDialogSkin',
  columnWindow({ title: '提示', width: 600, gap: 26, canClose: false, answers: ['btn_cancle', 'btn_confirm'] }, [
    column('paper', { background: 'panel/paper', padding: [16, 10], size: [TEXT_WIDTH + 32, 206] }, [
      scroller(
        'scroll',
        { size: [TEXT_WIDTH, 190] },
        column('texts', { anchor: [0.5, 1], gap: 10, size: [TEXT_WIDTH, 190] }, [
          centeredText('lbWithImage', 28),
          centeredText('lb_tips_2', 24),
        ]),
      ),
    ]),
    node('gp_cb', { size: [TEXT_WIDTH, 44] }, [checkBox('cb_tips', '今日不再提示')]),
    buttonRow([
      commonButton('btn_cancle', '取消', { size: [216, 88], skin: 'purple' }),
      commonButton('btn_confirm', '确定', { size: [216, 88] }),
    ]),
  ]),
);
