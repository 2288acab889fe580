import { frame, ink, label, layout, listSheet, node, shownBy, sprite, window } from '#component/kit';

const width = 556;

const card = node('level_master', { size: [width, 104] }, [
  frame('img_card', 'panel/card_read', { size: [width, 104] }),
  label('lb_level', '', { at: [70 - width / 2, 3], size: [100, 44], style: { size: 30 } }),
  label('lb_attr', '', { at: [134 - width / 2, 3], align: 'left', size: [300, 72], style: { color: ink.stress } }),
  sprite('img_lock', 'shuzhi/lock', { at: [216, 18], size: [40, 40] }),
  label('lb_lock', '', { at: [216, -26], size: [104, 28], style: { size: 20, color: ink.warning } }),
]);

export default layout(
  'resources/prefabs/view/common/commonLevelMasterPanel',
  window({ title: '强化大师', titleName: 'lb_title', closeName: 'back_btn', size: [640, 860] }, [
    label('lb_tip', '', { at: [0, 334], size: [width, 60] }),
    listSheet('list_level', {
      at: [0, -50],
      size: [592, 690],
      ground: 'biscuit',
      gap: 10,
      item: shownBy(card, 'CommonLevelMasterPanelItem'),
    }),
  ]),
);
