import {
  button,
  columnWindow,
  editBox,
  frame,
  ink,
  label,
  layout,
  node,
  part,
  scrollerList,
  type Tree,
} from '#component/kit';

const width = 560;

const line = (caption: string, name: string, placeholder: string, props = {}): Tree =>
  node(`${name}_line`, { size: [width, 66] }, [
    label(`${name}_caption`, caption, { at: [-244, 0], style: { size: 28 } }),
    editBox(name, { at: [50, 0], size: [460, 66], placeholder, props: { maxLength: 64, ...props } }),
  ]);

const account = node('account', { size: [width, 68], parts: [part('GameButton'), part('AccountItem')] }, [
  frame('account_card', 'panel/card', { size: [width, 64] }),
  label('lb_name', '', { at: [-256, 3], align: 'left', size: [376, 40], style: { size: 24 } }),
  label('lb_way', '', { at: [200, 3], size: [120, 40], style: { size: 22, color: ink.soft } }),
]);

export default layout(
  'login/prefabs/view/login/userCenterView',
  columnWindow({ title: '账号', width: 648, gap: 20 }, [
    line('账号', 'eb_account', '请输入账号'),
    line('密码', 'eb_password', '请输入密码', { inputType: 'password' }),
    button('btn_login', '登录游戏', { size: [260, 88] }),
    node('gp_accounts', { size: [width, 190] }, [
      label('accounts_caption', '登录过的账号', { at: [0, 78], style: { size: 24, color: ink.soft } }),
      scrollerList('list_accounts', { at: [0, -20], size: [width, 150], item: account, gap: 6 }),
    ]),
  ]),
);
