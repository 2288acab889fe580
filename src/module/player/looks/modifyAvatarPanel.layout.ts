import { button, common, frame, greyable, ink, label, sprite } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { tab, tabBar } from '#component/kit/tabs';
import { layout, node, part } from '#engine/layout/kit';
import { playerHead } from '../head/heads';

const left = { horizontalAlign: 'left', wrap: false } as const;

const item = node(
  'head_item',
  {
    size: [130, 146],
    parts: [
      part('ModifyAvatarPanelItem', { attachData: [{ value: 'lb_text:text' }, { value: 'img_gou:choseSource' }] }),
    ],
  },
  [
    playerHead('playerHead', { at: [0, 14], props: { clickHead: false } }),
    node('img_lock', { at: [0, 14] }, [
      sprite('veil', `${common}panel/tip`, { size: [80, 80], opacity: 130 }),
      sprite('lock', 'shuzhi/lock', { size: [48, 48] }),
    ]),
    sprite('img_use', '', { at: [0, -26], scale: 0.86 }),
    sprite('img_gou', '', { at: [42, 52] }),
    label('lb_text', '', { at: [0, -56], size: [126, 30], style: { size: 21, wrap: false } }),
  ],
);

export default layout(
  'player/prefabs/ModifyAvatarSkin',
  window({ title: '个性设置', size: [648, 1000] }, [
    frame('preview', 'panel/card', { at: [0, 346], size: [584, 184] }, [
      playerHead('img_avatar', { at: [-196, 6], scale: 1.45, props: { clickHead: false } }),
      label('lb_heroName', '', { at: [-104, 40], anchor: [0, 0.5], size: [220, 44], style: { ...left, size: 29 } }),
      label('lb_condition', '', {
        at: [-104, -20],
        anchor: [0, 0.5],
        size: [220, 66],
        style: { size: 22, color: ink.warning, horizontalAlign: 'left', lineHeight: 30 },
      }),
      greyable(button('btn_ope', '更换', { at: [200, 4], size: [148, 78] })),
    ]),
    tabBar('tabbar', { at: [0, 208], gap: 6, tab: tab(190) }),
    frame('sheet', 'panel/tabbed', { at: [0, -144], size: [588, 650] }),
    scrollerList('list_heads', {
      at: [0, -144],
      size: [572, 636],
      type: 'grid',
      gap: [8, 6],
      padding: [14, 14],
      item,
      empty: '暂无数据',
    }),
  ]),
);
