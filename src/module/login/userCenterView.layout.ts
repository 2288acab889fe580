/*
 * Lays out the account window: two captioned input boxes, 94 pixels apart, above a login button.
 * Both boxes take at most 64 characters, and the second has the password input type, so that it
 * doesn't show what is typed.
 */
import { button, label } from '#component/kit/basics';
import { editBox } from '#component/kit/forms';
import { window } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';

const caption = { size: 28 };

export default layout(
  'login/prefabs/view/login/userCenterView',
  window({ title: '账号', size: [648, 480] }, [
    label('lb_account', '账号', { at: [-220, 100], style: caption }),
    editBox('eb_account', { at: [50, 100], size: [420, 66], placeholder: '请输入账号', props: { maxLength: 64 } }),
    label('lb_password', '密码', { at: [-220, 6], style: caption }),
    editBox('eb_password', {
      at: [50, 6],
      size: [420, 66],
      placeholder: '请输入密码',
      props: { inputType: 'password', maxLength: 64 },
    }),
    button('btn_login', '登录游戏', { at: [0, -128], size: [260, 88] }),
  ]),
);
