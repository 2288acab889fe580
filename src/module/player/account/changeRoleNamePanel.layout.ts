/*
 * Lays out the rename window, whose element names ChangeRoleNamePanel uses to find its parts.
 * gp_created and gp_noCreate share one position because the panel activates just one of them.
 */
import {
  button,
  costButton,
  editBoxWithPup,
  iconButton,
  label,
  layout,
  node,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * The path must equal skinName in ChangeRoleNamePanel.
 */
export default layout(
  'player/prefabs/ModifyRoleNameSkin',
  window({ title: '改名', size: [600, 600] }, [
    label('lb_hint', '主人！ 起个炫酷的名字！', { at: [0, 206], style: { size: 27 } }),
    ...editBoxWithPup('ed_input', { at: [-38, 30], size: [380, 68], placeholder: '点击输入昵称', align: 'center' }),
    iconButton('btn_random', 'shuzhi/dice', { at: [202, 30], size: [72, 72] }),
    button('btn_cancel', '取消', { at: [-132, -166], size: [216, 88], skin: 'purple' }),
    node('gp_created', { at: [132, -166] }, [costButton('btn_comfirm', '确定', { size: [236, 108] })]),
    node('gp_noCreate', { at: [132, -166] }, [
      label('lb_free', '首次免费', { at: [0, 62], style: { size: 24, color: TEXT_COLORS.stress } }),
      button('btn_comfirm2', '确定', { size: [216, 88] }),
    ]),
  ]),
);
