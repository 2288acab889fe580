/*
 * Lays out the purchase window as one column: what is bought, the rewards, the number chooser, the
 * cost and the button that confirms. `lb_limit` is empty here, so it shows nothing until a text is
 * set.
 */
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
  TEXT_COLORS,
} from '#component/kit';

/**
 * Width shared by the rows, 88 pixels less than the window.
 */
const WIDTH = 560;

export default layout(
  'resources/prefabs/view/entites/detai/itemBuyPanel',
  columnWindow({ title: '兑换', width: 648 }, [
    entityBrief('brief', { size: [WIDTH, 144] }),
    sheet({ size: [WIDTH, 136], background: 'biscuit' }, [rewardList('gp_reward', { cellScale: 0.9 })]),
    carrierScene('mult_opt_group', [], true),
    quantityChooser('mult_opt_group', { scale: 0.95 }),
    column('gp_cost', { gap: 2, size: [WIDTH, 90] }, [
      label('lb_cost_tip', '兑换消耗', { style: { color: TEXT_COLORS.soft } }),
      list('list_cost', { size: [300, 50], gap: 20, item: simpleItem('cost') }),
    ]),
    commonButton('btn_ope', '兑换', { size: [260, 88] }),
    label('lb_limit', '', { style: { size: 22, color: TEXT_COLORS.stress } }),
  ]),
);
