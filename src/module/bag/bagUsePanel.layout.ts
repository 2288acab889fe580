import {
  columnWindow,
  commonButton,
  frame,
  ink,
  itemCell,
  label,
  layout,
  quantityChooser,
  richText,
} from '#component/kit';

export default layout(
  'bag/prefabs/view/bagNonselectableItemUsePanel',
  columnWindow({ title: '提示', width: 648, gap: 24 }, [
    frame('item_card', 'panel/card', { size: [584, 152] }, [
      itemCell('costItem', { at: [-216, 3], props: { touchEnable: true } }),
      label('itemDesc', '', {
        at: [-140, 2],
        align: 'left',
        size: [410, 104],
        style: { lineHeight: 34, color: ink.soft },
      }),
    ]),
    richText('tipsLb'),
    quantityChooser('optGroup', { scale: 0.95 }),
    commonButton('useBtn', '使用', { size: [236, 88] }),
  ]),
);
