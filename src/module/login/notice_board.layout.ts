/*
 * Lays out a titled notice window with a scrolling text and buttons to reject or agree. The text
 * consists of copies of `row` in a vertical list, and that list is the content that the ScrollView
 * moves.
 */
import { button, frame, ink, label } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { list } from '#component/kit/lists';
import { layout, node, nodeRef, part } from '#engine/layout/kit';

/**
 * Shared by the scroll area and its rows, so that a row fills the area exactly.
 */
const width = 560;

/** Up to ten lines of the text. */
const row = node('row', { size: [width, 30], parts: [part('NoticeTextItem')] }, [
  label('lb_text', '', {
    size: [width, 30],
    style: { lineHeight: 36, overflow: 'resize-height', horizontalAlign: 'left', color: ink.text },
  }),
]);

/**
 * Paper and scroll area are anchored at the top: the text starts at 282, 18 pixels below the
 * paper's edge at 300.
 */
export default layout(
  'login/prefabs/view/login/notice_board',
  window({ title: '六个字的标题', titleName: 'lb_title', size: [680, 740] }, [
    frame('paper', 'panel/biscuit', { at: [0, 300], anchor: [0.5, 1], size: [612, 586] }),
    node(
      'ScrollListView',
      {
        at: [0, 282],
        anchor: [0.5, 1],
        size: [width, 550],
        parts: [part('ScrollView', { horizontal: false, vertical: true, content: nodeRef('list') })],
      },
      [list('list', { item: row, type: 'vertical', anchor: [0.5, 1] })],
    ),
    button('btn_reject', '拒绝', { at: [-130, -268], skin: 'blue' }),
    button('btn_sure', '同意', { at: [130, -268] }),
  ]),
);
