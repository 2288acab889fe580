import {
  button,
  columnWindow,
  component,
  type EditBoxOptions,
  editBox,
  editBoxWithPup,
  frame,
  label,
  layout,
  type NodeSpec,
  node,
  scrollerList,
  TEXT_COLORS,
} from '#component/kit';

const WIDTH = 560;

const inputOptions = (placeholder: string, y: number, props = {}) =>
  ({ at: [50, y], size: [460, 66], placeholder, props: { maxLength: 64, ...props } }) satisfies EditBoxOptions;

const caption = (text: string, y: number): NodeSpec => label('caption', text, { at: [-244, y], style: { size: 28 } });

const accountItem = node(
  'account',
  { size: [WIDTH, 68], components: [component('GameButton'), component('AccountItem')] },
  [
    frame('account_card', 'panel/card', { size: [WIDTH, 64] }),
    label('lb_name', '', { at: [-256, 3], align: 'left', size: [376, 40], style: { size: 24 } }),
    label('lb_way', '', { at: [200, 3], size: [120, 40], style: { size: 22, color: TEXT_COLORS.soft } }),
  ],
);

export default layout(
  'login/prefabs/view/login/userCenterView',
  columnWindow({ title: '账号', width: 648, gap: 20 }, [
    node('account_line', { size: [WIDTH, 160] }, [
      caption('账号', -47),
      ...editBoxWithPup('eb_account', inputOptions('请输入账号', -47)),
    ]),
    node('password_line', { size: [WIDTH, 66] }, [
      caption('密码', 0),
      editBox('eb_password', inputOptions('请输入密码', 0, { inputType: 'password' })),
    ]),
    button('btn_login', '登录游戏', { size: [260, 88] }),
    node('gp_accounts', { size: [WIDTH, 190] }, [
      label('accounts_caption', '登录过的账号', { at: [0, 78], style: { size: 24, color: TEXT_COLORS.soft } }),
      scrollerList('list_accounts', { at: [0, -20], size: [WIDTH, 150], item: accountItem, gap: 6 }),
    ]),
  ]),
);
