import {
  carrierScene,
  columnWindow,
  commonButton,
  itemCell,
  label,
  layout,
  quantityChooser,
  richText,
  TEXT_COLORS,
} from '#component/kit';

const carrierWithItem = carrierScene('optGroup', [
  itemCell('costItem', { at: [-198, -26], width: 128, props: { touchEnable: true } }),
]);

export default layout(
  'bag/prefabs/view/bagNonselectableItemUsePanel',
  columnWindow({ title: '提示', width: 648, gap: 18, scene: carrierWithItem }, [
    label('itemDesc', '', { size: [560, 104], style: { lineHeight: 34, color: TEXT_COLORS.soft } }),
    richText('tipsLb'),
    quantityChooser('optGroup', { scale: 0.95 }),
    commonButton('useBtn', '使用', { size: [236, 88] }),
  ]),
);
