/*
 * Lays out the window for writing a private message: picture and name of the receiver on top, a
 * text box with several lines in the middle, and the send button below.
 */
import { button, editBox, label, layout, sprite, window } from '#component/kit';

export default layout(
  'mail/prefabs/mailPrivateSendPanel',
  window({ title: '私信', size: [648, 620], closeName: 'back_btn' }, [
    sprite('img_head', '', { at: [-226, 176], size: [96, 96] }),
    label('lb_name', '', {
      at: [-158, 176],
      align: 'left',
      size: [430, 44],
      style: { size: 30, overflow: 'ellipsis' },
    }),
    editBox('et_input', { at: [0, -20], size: [568, 260], placeholder: '请输入私信内容', props: { multiline: true } }),
    button('btn_send', '发送', { at: [0, -220], size: [236, 88] }),
  ]),
);
