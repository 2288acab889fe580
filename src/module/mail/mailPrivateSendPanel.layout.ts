import { button, label, sprite } from '#component/kit/basics';
import { editBox } from '#component/kit/forms';
import { window } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';

export default layout(
  'mail/prefabs/mailPrivateSendPanel',
  window({ title: '私信', size: [648, 620], closeName: 'back_btn' }, [
    sprite('img_head', '', { at: [-226, 176], size: [96, 96] }),
    label('lb_name', '', {
      at: [-158, 176],
      size: [430, 44],
      anchor: [0, 0.5],
      style: { size: 30, horizontalAlign: 'left', overflow: 'ellipsis', wrap: false },
    }),
    editBox('et_input', {
      at: [0, -20],
      size: [568, 260],
      placeholder: '请输入私信内容',
      props: { multiline: true },
    }),
    button('btn_send', '发送', { at: [0, -220], size: [236, 88] }),
  ]),
);
