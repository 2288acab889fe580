import {
  button,
  checkBox,
  commonButton,
  component,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  node,
  pillMarker,
  plainTab,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tabBar,
  window,
  withComponents,
} from '#component/kit';

const ui = (name: string): string => `activity/ui/340/${name}`;

const treasureOption = withComponents(
  node('wish', { size: [140, 160] }, [
    itemCell('base_item', { at: [0, 16], width: 104, props: { touchEnable: false } }),
    hidden(sprite('img_chose', 'item_frame/chosen', { at: [0, 16], scale: 104 / 112 })),
    hidden(sprite('img_gone', 'toggle/check_on', { at: [34, 46] })),
    label('lb_left', '', { at: [20, -61], align: 'right', style: { size: 22 } }),
    label('lb_max', '', { at: [20, -61], align: 'left', style: { size: 22, color: TEXT_COLORS.soft } }),
  ]),
  component('ActView340ChoseItemCom'),
);

/** The chosen treasure sits in an open pumpkin. */
const selectedTreasure = node('hideout', { at: [0, 190] }, [
  sprite('den', ui('den')),
  sprite('pumpkin_back', ui('hideout_back'), { at: [0, -16] }),
  node('hider', {}, [
    sprite('img_add', 'btn/plus', { at: [0, 40] }),
    itemCell('base_item', { at: [0, 22], width: 112, props: { touchEnable: false } }),
  ]),
  node('pumpkin', { at: [0, -142], anchor: [0.5, 0] }, [sprite('pumpkin_front', ui('hideout'), { at: [0, 88] })]),
  iconButton('btn_detail', 'btn/help', { at: [258, 96], scale: 0.8 }),
  label('lb_layer', '', { at: [0, 140], style: { size: 25, color: TEXT_COLORS.lightSoft, outline: 3.2 } }),
]);

export default layout(
  'activity/prefabs/views/halloween/ActView340Chose',
  window({ title: '设置终极奖励', size: [648, 900] }, [
    selectedTreasure,
    tabBar('tabBar', { at: [0, -10], gap: 4, tab: plainTab([176, 56]), marker: pillMarker() }),
    scrollerList('list', { at: [0, -136], size: [590, 176], type: 'grid', item: treasureOption }),
    checkBox('toggle', '设为默认', { at: [0, -262] }),
    button('btn_cancel', '取消', { at: [-140, -348], size: [216, 84], skin: 'purple' }),
    commonButton('btn_sure', '确认', { at: [140, -348], size: [216, 84] }),
  ]),
);
