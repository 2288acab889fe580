/*
 * Lays out the window in which the player chooses how many to exchange and pays for them, with the
 * item in a scene of its own.
 */
import {
  carrierScene,
  columnWindow,
  costButton,
  itemCell,
  label,
  layout,
  quantityChooser,
  richText,
  TEXT_COLORS,
} from '#component/kit';

const carrier = carrierScene('numChooseGroup', [
  itemCell('targetItem', { at: [-198, -26], width: 128, props: { touchEnable: true } }),
]);

/**
 * `costBtn`, `tipsTxt` and `numChooseGroup` are looked up by name in dialogs.test.ts.
 */
export default layout(
  'resources/prefabs/view/common/commonBuyTimesSkin',
  columnWindow({ title: '兑换', width: 648, gap: 18, scene: carrier }, [
    label('tipsTxt', '', { size: [560, 40], style: { size: 28 } }),
    quantityChooser('numChooseGroup', { scale: 0.95 }),
    costButton('costBtn', '兑换'),
    richText('bottom_tipsTxt', 560, { style: { fontSize: 22, color: TEXT_COLORS.soft, horizontalAlign: 'center' } }),
  ]),
);
