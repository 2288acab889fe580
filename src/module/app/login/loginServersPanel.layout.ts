import {
  component,
  frame,
  label,
  layout,
  listSheet,
  node,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

const groupItem = node('area', { size: [176, 72], components: [component('GameButton'), component('LoginAreaItem')] }, [
  frame('idle', 'panel/card', { size: [172, 68] }),
  frame('chosen', 'panel/card_chosen', { size: [172, 68] }),
  label('lb_area', '', { at: [0, 3], size: [150, 40], style: { size: 25 } }),
]);

const serverItem = node(
  'server',
  { size: [420, 156], components: [component('GameButton'), component('LoginServerItem')] },
  [
    frame('bg', '', { size: [416, 152] }),
    label('lb_server', '', { at: [-174, 46], align: 'left', size: [230, 40], style: { size: 28 } }),
    frame('state', 'pill/cocoa', { at: [124, 46], size: [112, 42] }, [
      sprite('img_state', '', { at: [-32, 1] }),
      label('lb_state', '', { at: [16, 1], style: { size: 24 } }),
    ]),
    sprite('img_flag', 'tag/recommended', { at: [150, -4] }),
    node('gp_role', {}, [
      sprite('img_head', '', { at: [-132, -35], size: [70, 70] }),
      label('lb_role', '', { at: [-46, -8], align: 'left', size: [154, 34], style: { size: 23 } }),
      label('lb_power', '', {
        at: [-46, -44],
        align: 'left',
        size: [230, 30],
        style: { size: 22, color: TEXT_COLORS.soft },
      }),
    ]),
    sprite('img_door', '', { at: [-132, -31] }),
  ],
);

export default layout(
  'login/prefabs/view/login/loginServersPanel',
  window({ title: '选择服务器', size: [680, 860] }, [
    listSheet('list_area', { at: [-208, -12], size: [200, 730], background: 'biscuit', item: groupItem, gap: 8 }),
    scrollerList('scr_serverList', {
      at: [106, -12],
      size: [420, 730],
      item: serverItem,
      gap: 10,
      fadesInto: 'cream',
    }),
  ]),
);
