import {
  carrierScene,
  column,
  columnWindow,
  commonButton,
  entityBrief,
  label,
  layout,
  list,
  quantityChooser,
  rewardList,
  sheet,
  simpleItem,
  textColors,
} from '#component/kit';

const width = 560;

export default layout(
  'resources/prefabs/view/entites/detai/itemBuyPanel',
  columnWindow({ title: '兑换', width: 648 }, [
    entityBrief('brief', { size: [width, 144] }),
    sheet({ size: [width, 136], background: 'biscuit' }, [rewardList('gp_reward', { cellScale: 0.9 })]),
    carrierScene('mult_opt_group', [], true),
    quantityChooser('mult_opt_group', { scale: 0.95 }),
    column('gp_cost', { gap: 2, size: [width, 90] }, [
      label('lb_cost_tip', '兑换消耗', { style: { color: textColors.soft } }),
      list('list_cost', { size: [300, 50], gap: 20, item: simpleItem('cost') }),
    ]),
    commonButton('btn_ope', '兑换', { size: [260, 88] }),
    label('lb_limit', '', { style: { size: 22, color: textColors.stress } }),
  ]),
);
