import {
  button,
  frame,
  greyable,
  label,
  layout,
  listSheet,
  node,
  playerHead,
  renderedBy,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
} from '#component/kit';

const item = node('head_item', { size: [130, 146] }, [
  playerHead('playerHead', { at: [0, 14], props: { clickHead: false } }),
  node('img_lock', { at: [0, 14] }, [
    sprite('veil', 'panel/tip', { size: [80, 80], opacity: 130 }),
    sprite('lock', 'shuzhi/lock', { size: [48, 48] }),
  ]),
  sprite('img_use', '', { at: [0, -26], scale: 0.86 }),
  sprite('img_gou', '', { at: [42, 52] }),
  label('lb_text', '', { at: [0, -56], size: [126, 30], style: { size: 21 } }),
]);

export default layout(
  'player/prefabs/ModifyAvatarSkin',
  window({ title: '个性设置', size: [648, 1000] }, [
    frame('preview', 'panel/card', { at: [0, 346], size: [584, 184] }, [
      playerHead('img_avatar', { at: [-196, 6], scale: 1.45, props: { clickHead: false } }),
      label('lb_heroName', '', { at: [-104, 40], align: 'left', size: [220, 44], style: { size: 29 } }),
      label('lb_condition', '', {
        at: [-104, -20],
        align: 'left',
        size: [220, 66],
        style: { size: 22, color: TEXT_COLORS.warning, lineHeight: 30 },
      }),
      greyable(button('btn_ope', '更换', { at: [200, 4], size: [148, 78] })),
    ]),
    listSheet('list_heads', {
      at: [0, -144],
      size: [588, 650],
      tabs: tabBar('tabbar', { tab: tab(190) }),
      type: 'grid',
      gap: [8, 6],
      padding: [16, 15],
      item: renderedBy(item, 'ModifyAvatarPanelItem', { lb_text: 'text', img_gou: 'choseSource' }),
    }),
  ]),
);
