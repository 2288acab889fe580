/*
 * Builds the window of ActView21Kefu, with a label that the view fills and a confirm button that
 * closes it, as canClose is false.
 */
import { button, label, layout, sheet, window } from '#component/kit';

export default layout(
  'activity/prefabs/views/ActView21Kefu',
  window({ title: '提示', size: [600, 520], canClose: false }, [
    sheet({ at: [0, 50], size: [520, 260], background: 'biscuit' }, [
      label('lb_tip', '', { size: [464, 220], style: { size: 27, lineHeight: 40 } }),
    ]),
    button('btn_confirm', '确认', { at: [0, -162], size: [240, 88] }),
  ]),
);
