import { button, buttonRow, frame, layout, list, node, paragraph, renderedBy, scroller, window } from '#component/kit';

const WIDTH = 560;

/** Row with up to ten lines of the text. */
const textItem = node('lines', { size: [WIDTH, 30] }, [paragraph('lb_text', WIDTH, { size: [WIDTH, 30] })]);
const textList = list('list', { item: renderedBy(textItem, 'NoticeTextItem'), type: 'vertical', anchor: [0.5, 1] });

export default layout(
  'login/prefabs/view/login/notice_board',
  window({ title: '六个字的标题', titleName: 'lb_title', size: [680, 740] }, [
    frame('paper', 'panel/biscuit', { at: [0, 300], anchor: [0.5, 1], size: [612, 586] }),
    scroller('ScrollListView', { at: [0, 282], anchor: [0.5, 1], size: [WIDTH, 550] }, textList),
    buttonRow([button('btn_reject', '拒绝', { skin: 'blue' }), button('btn_sure', '同意')], { at: [0, -268], gap: 44 }),
  ]),
);
