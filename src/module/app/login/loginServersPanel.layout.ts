import { frame, ink, label, layout, listSheet, node, part, scrollerList, sprite, window } from '#component/kit';

const area = node('area', { size: [176, 72], parts: [part('GameButton'), part('LoginAreaItem')] }, [
  frame('idle', 'panel/card', { size: [172, 68] }),
  frame('chosen', 'panel/card_chosen', { size: [172, 68] }),
  label('lb_area', '', { at: [0, 3], size: [150, 40], style: { size: 25 } }),
]);

const server = node('server', { size: [420, 124], parts: [part('GameButton'), part('LoginServerItem')] }, [
  frame('bg', 'player/ui/xf_img_xfk2', { size: [416, 120] }),
  label('lb_server', '', { at: [-188, 30], align: 'left', size: [210, 40], style: { size: 28 } }),
  frame('state', 'pill/cocoa', { at: [132, 30], size: [112, 42] }, [
    sprite('img_state', '', { at: [-32, 1] }),
    label('lb_state', '', { at: [14, 1], style: { size: 22 } }),
  ]),
  sprite('img_flag', 'tag/recommended', { at: [46, 30] }),
  node('gp_role', {}, [
    sprite('img_head', '', { at: [-156, -22], size: [58, 58] }),
    label('lb_role', '', { at: [-116, -20], align: 'left', size: [150, 34], style: { size: 23 } }),
    label('lb_power', '', { at: [188, -20], align: 'right', size: [148, 30], style: { size: 22, color: ink.soft } }),
  ]),
]);

export default layout(
  'login/prefabs/view/login/loginServersPanel',
  window({ title: '选择服务器', size: [680, 860] }, [
    listSheet('list_area', { at: [-208, -12], size: [200, 730], ground: 'biscuit', item: area, gap: 8 }),
    scrollerList('scr_serverList', {
      at: [106, -12],
      size: [420, 730],
      item: server,
      gap: 10,
      fadesInto: 'cream',
      empty: '暂无数据',
    }),
  ]),
);
