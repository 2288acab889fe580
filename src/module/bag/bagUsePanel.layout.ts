import { frame, ink, label, richText } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { quantityChooser } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { layout } from '#engine/layout/kit';
import { commonButton } from '../common/kit/buttons';

export default layout(
  'bag/prefabs/view/bagNonselectableItemUsePanel',
  columnWindow({ title: '提示', width: 648, gap: 24 }, [
    frame('item_card', 'panel/card', { size: [584, 152] }, [
      itemCell('costItem', { at: [-216, 3], props: { touchEnable: true } }),
      label('itemDesc', '', {
        at: [-140, 2],
        size: [410, 104],
        anchor: [0, 0.5],
        style: { size: 24, lineHeight: 34, color: ink.soft, horizontalAlign: 'left' },
      }),
    ]),
    richText('tipsLb', 0, { anchor: [0.5, 0.5], style: { fontSize: 24 } }),
    quantityChooser('optGroup', { scale: 0.95 }),
    commonButton('useBtn', '使用', { size: [236, 88] }),
  ]),
);
