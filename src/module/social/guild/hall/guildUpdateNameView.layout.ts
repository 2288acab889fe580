import { button, editBoxWithPup, iconButton, label, layout, row, sprite, TEXT_COLORS, window } from '#component/kit';

export default layout(
  'guild/prefabs/view/guildUpdateNameView',
  window({ title: '更改名称', size: [600, 560], color: 'leather' }, [
    label('name_words', '联盟名称：', { at: [-232, 176], align: 'left', style: { size: 26, color: TEXT_COLORS.soft } }),
    ...editBoxWithPup('nameEdt', { at: [-38, 30], size: [380, 68], placeholder: '请输入联盟名称', align: 'center' }),
    iconButton('random_name_btn', 'shuzhi/dice', { at: [202, 30], size: [72, 72] }),
    row('cost', { at: [0, -66], gap: 8, size: [0, 48] }, [
      label('cost_words', '更改消耗：', { style: { size: 26, color: TEXT_COLORS.soft } }),
      sprite('costIcon', '', { size: [44, 44] }),
      label('costLb', '', { style: { size: 28 } }),
    ]),
    button('confirmBtn', '修 改', { at: [0, -170], size: [260, 92] }),
  ]),
);
