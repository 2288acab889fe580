import { columnWindow, costButton, ink, itemCell, label, layout, quantityChooser, richText } from '#component/kit';

export default layout(
  'resources/prefabs/view/common/commonBuyTimesSkin',
  columnWindow({ title: '兑换', width: 640, gap: 20, answers: ['btn_close', 'costBtn'] }, [
    label('tipsTxt', '', { size: [520, 40], style: { size: 28 } }),
    itemCell('targetItem', { props: { touchEnable: true } }),
    quantityChooser('numChooseGroup', { scale: 0.92 }),
    costButton('costBtn', '兑换'),
    richText('bottom_tipsTxt', 520, { style: { fontSize: 22, color: ink.soft, horizontalAlign: 'center' } }),
  ]),
);
