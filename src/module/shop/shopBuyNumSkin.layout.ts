import { columnWindow, costButton, ink, itemCell, label, layout, namePlate, quantityChooser } from '#component/kit';

export default layout(
  'shop/prefabs/view/ShopBuyNumSkin',
  columnWindow({ title: '兑换', width: 640, color: 'leather', gap: 18 }, [
    itemCell('base_item', { width: 128, props: { touchEnable: true } }),
    namePlate('lb_name', { height: 46, style: { size: 28 } }),
    quantityChooser('mult_opt_group', { scale: 0.92 }),
    label('lb_buyCountTip', '', { style: { color: ink.stress } }),
    costButton('btn_buy', '兑换'),
  ]),
);
