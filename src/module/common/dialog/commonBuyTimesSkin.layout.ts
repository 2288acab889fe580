import { ink, label, richText } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { quantityChooser } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';
import { costButton } from '../kit/buttons';

export default layout(
  'resources/prefabs/view/common/commonBuyTimesSkin',
  columnWindow({ title: '兑换', width: 640, gap: 20 }, [
    label('tipsTxt', '', { size: [520, 40], style: { size: 28 } }),
    itemCell('targetItem', { props: { touchEnable: true } }),
    quantityChooser('numChooseGroup', { scale: 0.92 }),
    costButton('costBtn', '兑换'),
    richText('bottom_tipsTxt', 520, {
      anchor: [0.5, 0.5],
      style: { fontSize: 22, color: ink.soft, horizontalAlign: 'center' },
    }),
  ]),
);
