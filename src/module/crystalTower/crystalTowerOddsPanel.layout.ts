import {
  button,
  frame,
  itemCell,
  label,
  layout,
  list,
  listSheet,
  namePlate,
  node,
  renderedBy,
  richText,
  TEXT_COLORS,
  window,
} from '#component/kit';

const prizeCell = renderedBy(
  node('prize', { size: [92, 116] }, [
    itemCell('base_item', { at: [0, 14], width: 80, props: { touchEnable: true } }),
    label('chance', '', { at: [0, -44], style: { size: 22, color: TEXT_COLORS.stress } }),
  ]),
  'CrystalPrizeCell',
);

const openButton = button('open_btn', '', { at: [204, 62], size: [164, 64], skin: 'green' });

const kindRow = renderedBy(
  frame('crystal', 'panel/card', { size: [592, 232] }, [
    itemCell('crystal_bg_img', { at: [-242, 62], width: 84, props: { isShowNumLabel: false } }),
    namePlate('name_lb', { at: [-188, 84], anchor: [0, 0.5], height: 38, style: { size: 25 } }),
    label('num_lb', '', { at: [-184, 46], align: 'left', style: { size: 22, color: TEXT_COLORS.soft } }),
    richText('desc_lb', 0, { at: [-70, 46], anchor: [0, 0.5], style: { fontSize: 22, color: TEXT_COLORS.soft } }),
    { ...openButton, children: [{ ...openButton.children![0], name: 'open_num_lb' }] },
    list('prizes', { at: [0, -46], gap: 2, item: prizeCell }),
  ]),
  'CrystalTowerListItem',
  { open_btn: 'open' },
);

export default layout(
  'crystalTower/prefabs/view/crystal_tower_odds_panel',
  window({ title: '水晶概率', size: [680, 1010] }, [
    listSheet('crystal_list', { at: [0, -14], size: [616, 900], gap: 10, item: kindRow }),
  ]),
);
