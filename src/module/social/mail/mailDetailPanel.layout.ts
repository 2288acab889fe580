/*
 * Lays out the window that shows a single mail. A column holds the header card, the letter sheet,
 * the attachments and the buttons, and `MailLetter` renders it. The sheet pins its parts to its
 * edges, so they keep their distance when its height changes. The `Postman` component on the sheet
 * decides whether the figure below the text is visible.
 */
import {
  button,
  buttonRow,
  component,
  frame,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  renderedBy,
  richText,
  scroller,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

const CONTENT_WIDTH = 584;
/**
 * The text starts 48 pixels from the left edge of the sheet, which leaves 72 - 48 = 24 pixels on
 * the right.
 */
const TEXT_WIDTH = CONTENT_WIDTH - 72;

const header = frame('img_card', 'panel/card', { size: [CONTENT_WIDTH, 132] }, [
  sprite('img_iocn', '', { at: [-236, 3] }),
  label('lb_title', '', { at: [-176, 36], align: 'left', size: [446, 40], style: { size: 30, overflow: 'ellipsis' } }),
  richText('lb_time', 446, {
    at: [-176, 14],
    anchor: [0, 1],
    style: { fontSize: 22, lineHeight: 30, color: TEXT_COLORS.soft },
  }),
]);

/** The postman stands on the lower edge of the sheet. His bag hangs from the strap. */
const postman = node('postman', { size: [200, 260], anchor: [0.5, 0] }, [
  sprite('strap', 'mail/ui/strap', { at: [-56, 85] }),
  sprite('postman_picture', '', { anchor: [0.5, 0] }),
]);

/**
 * The text area begins 70 pixels below the upper edge, the same distance that `Postman` subtracts
 * as space above the text. Change both together.
 */
const letterSheet = frame('paper', 'mail/ui/sheet', { size: [CONTENT_WIDTH, 400], anchor: [0.5, 1] }, [
  pinned(sprite('ruled', 'mail/ui/ruled', { size: [CONTENT_WIDTH - 8, 300] }, { type: 'tiled' }), {
    top: 70,
    bottom: 14,
  }),
  label('lb_tip', '亲爱的玩家：', { at: [48 - CONTENT_WIDTH / 2, -34], align: 'left', style: { size: 26 } }),
  pinned(postman, { left: 40, bottom: 4 }),
  pinned(
    scroller(
      'scroll',
      { size: [TEXT_WIDTH, 200] },
      richText('rt_content', TEXT_WIDTH, { at: [-TEXT_WIDTH / 2, 100], anchor: [0, 1] }),
    ),
    {
      top: 70,
      bottom: 84,
      left: 48,
    },
  ),
  pinned(label('lb_theme', '', { style: { color: TEXT_COLORS.stress } }), { right: 28, bottom: 44 }),
  pinned(label('lb_date', '', { style: { size: 20, color: TEXT_COLORS.soft } }), { right: 28, bottom: 16 }),
]);

/**
 * `Postman` compares the height of the sheet with that of the text. On a sheet of 400 pixels, a
 * text of 98 leaves 400 - 70 - 98 = 232, which is just enough to show the figure.
 */
const letterText = withComponents(
  letterSheet,
  component('Postman', { text: nodeRef('rt_content'), who: nodeRef('postman') }),
);

const attachmentList: NodeSpec = {
  ...sprite('accessory', 'mail/ui/bag', { size: [CONTENT_WIDTH, 176] }),
  children: [
    scrollerList('list_item', {
      at: [0, 2],
      size: [CONTENT_WIDTH - 44, 120],
      type: 'horizontal',
      gap: 12,
      padding: [4, 4],
      item: itemCell('cell', { props: { touchEnable: true } }),
    }),
    sprite('bag_tag', 'mail/ui/bag_tag', { at: [206, 88] }),
    label('accessory_lb', '邮件附件', { at: [206, 89], style: { size: 25 } }),
    sprite('achieveImg', 'mail/ui/yj_img_yilingqu', { at: [210, -14] }),
  ],
};

const buttons = buttonRow(
  [button('btn_reply', '回复', { size: [236, 88], skin: 'blue' }), button('btn_ope', '领取', { size: [236, 88] })],
  { gap: 40 },
);

/**
 * Places the parts below each other, so the order of the children is their order on the screen.
 */
const columnLayout = component('Arrangement', { type: 'vertical', align: 'center', spacingY: 16 });
const letterColumn = node('letter', { at: [0, -10], size: [CONTENT_WIDTH, 836], components: [columnLayout] }, [
  header,
  letterText,
  attachmentList,
  buttons,
]);

export default layout(
  'mail/prefabs/mailDetailPanel',
  window({ title: '邮件', size: [648, 960], closeName: 'back_btn', tallRows: ['letter', 36] }, [
    renderedBy(letterColumn, 'MailLetter'),
  ]),
);
