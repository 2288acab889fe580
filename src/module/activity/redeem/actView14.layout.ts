import { button, editBoxWithPup, label, layout, TEXT_COLORS, window } from '#component/kit';

const MAX_CODE_LENGTH = 30;

export default layout(
  'activity/prefabs/views/ActView14',
  window({ title: '礼包码兑换', size: [600, 560] }, [
    label('lb_code', '礼包码', { at: [-206, 42], style: { size: 28 } }),
    ...editBoxWithPup('editBox', {
      at: [40, 42],
      size: [376, 68],
      placeholder: '请输入礼包码',
      align: 'center',
      props: { maxLength: MAX_CODE_LENGTH },
    }),
    label('lb_note', '输入兑换码即可兑换奖励,兑换成功后 请前往邮箱领取奖励', {
      at: [0, -52],
      size: [480, 72],
      style: { size: 24, color: TEXT_COLORS.soft },
    }),
    button('btn_ope', '兑换', { at: [0, -168], size: [260, 92] }),
  ]),
);
