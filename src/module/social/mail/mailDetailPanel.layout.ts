import {
  button,
  buttonRow,
  frame,
  ink,
  itemCell,
  label,
  layout,
  node,
  part,
  pinned,
  richText,
  scroller,
  scrollerList,
  shownBy,
  sprite,
  window,
} from '#component/kit';

const width = 584;
const textWidth = width - 56;

const head = frame('img_card', 'panel/card', { size: [width, 132] }, [
  sprite('img_iocn', '', { at: [-236, 3] }),
  label('lb_title', '', { at: [-176, 36], align: 'left', size: [446, 40], style: { size: 30, overflow: 'ellipsis' } }),
  richText('lb_time', 446, {
    at: [-176, 14],
    anchor: [0, 1],
    style: { fontSize: 22, lineHeight: 30, color: ink.soft },
  }),
]);

const paper = frame('paper', 'panel/biscuit', { size: [width, 400], anchor: [0.5, 1] }, [
  label('lb_tip', '亲爱的玩家：', { at: [28 - width / 2, -34], align: 'left', style: { size: 26 } }),
  pinned(
    scroller(
      'scroll',
      { size: [textWidth, 200] },
      richText('rt_content', textWidth, { at: [-textWidth / 2, 100], anchor: [0, 1] }),
    ),
    {
      top: 62,
      bottom: 84,
    },
  ),
  pinned(label('lb_theme', '', { style: { color: ink.stress } }), { right: 28, bottom: 44 }),
  pinned(label('lb_date', '', { style: { size: 20, color: ink.soft } }), { right: 28, bottom: 16 }),
]);

const accessory = node('accessory', { size: [width, 176] }, [
  label('accessory_lb', '邮件附件', { at: [8 - width / 2, 72], align: 'left', style: { size: 26 } }),
  frame('tray', 'panel/biscuit', { at: [0, -18], size: [width, 140] }, [
    scrollerList('list_item', {
      size: [width - 24, 120],
      type: 'horizontal',
      gap: 10,
      padding: [4, 4],
      item: itemCell('cell', { props: { touchEnable: true } }),
    }),
  ]),
  sprite('achieveImg', 'mail/ui/yj_img_yilingqu', { at: [210, -14] }),
]);

const buttons = buttonRow(
  [button('btn_reply', '回复', { size: [236, 88], skin: 'blue' }), button('btn_ope', '领取', { size: [236, 88] })],
  { gap: 40 },
);

const column = part('Arrangement', { type: 'vertical', align: 'center', spacingY: 16 });
const letter = node('letter', { at: [0, 408], anchor: [0.5, 1], size: [width, 836], parts: [column] }, [
  head,
  paper,
  accessory,
  buttons,
]);

export default layout(
  'mail/prefabs/mailDetailPanel',
  window({ title: '邮件', size: [648, 960], closeName: 'back_btn' }, [shownBy(letter, 'MailLetter')]),
);
