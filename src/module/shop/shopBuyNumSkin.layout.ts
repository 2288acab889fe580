import {
  carrierScene,
  columnWindow,
  costButton,
  itemCell,
  label,
  layout,
  namePlate,
  quantityChooser,
  TEXT_COLORS,
} from '#component/kit';

const scene = carrierScene('mult_opt_group', [
  itemCell('base_item', { at: [-198, 2], width: 128, props: { touchEnable: true } }),
  namePlate('lb_name', { at: [-198, -106], height: 44, padding: 14, style: { size: 25 } }),
]);

export default layout(
  'shop/prefabs/view/ShopBuyNumSkin',
  columnWindow({ title: '兑换', width: 648, color: 'leather', gap: 18, scene }, [
    quantityChooser('mult_opt_group', { scale: 0.95, hasLeast: true }),
    label('lb_buyCountTip', '', { style: { color: TEXT_COLORS.stress } }),
    costButton('btn_buy', '兑换'),
  ]),
);
