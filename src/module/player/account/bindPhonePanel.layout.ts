/*
 * Lays out the phone binding window: the rewards on top, three input lines below them and the bind
 * button at the bottom. BindPhonePanel finds the parts by these names.
 */
import { button, editBox, label, layout, type NodeSpec, rewardList, TEXT_COLORS, window } from '#component/kit';

/**
 * Half the width minus 102 keeps the left edges aligned: widths 372 and 200 give centres 84 and
 * -2, both starting at -102.
 */
const inputLine = (name: string, caption: string, placeholder: string, y: number, width: number): NodeSpec[] => [
  label(`${name}_caption`, caption, { at: [-270, y], align: 'left', style: { size: 25 } }),
  editBox(name, { at: [width / 2 - 102, y], size: [width, 60], placeholder }),
];

export default layout(
  'player/prefabs/bindPhonePanel',
  window({ title: '手机绑定', size: [648, 720] }, [
    label('lb_reward', '绑定手机号后可领取奖励：', { at: [0, 244], style: { size: 26, color: TEXT_COLORS.stress } }),
    rewardList('list_rewards', { at: [0, 158], gap: 18 }),
    ...inputLine('et_name', '输入姓名:', '请输入姓名', 40, 372),
    ...inputLine('et_phone', '输入手机号:', '请输入手机号', -42, 372),
    ...inputLine('et_code', '输入验证码:', '请输入验证码', -124, 200),
    button('btn_sendCode', '获取验证码', { at: [192, -124], size: [158, 58], skin: 'blue' }),
    button('btn_bind', '绑定手机号', { at: [0, -254], size: [260, 88] }),
  ]),
);
