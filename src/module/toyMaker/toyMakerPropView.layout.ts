import {
  button,
  COUNT_FIELD_SIZE,
  component,
  frame,
  itemCell,
  label,
  layout,
  richText,
  row,
  sprite,
  stepButton,
  window,
  withComponents,
} from '#component/kit';
import { MAX_GRABS } from '#define/ToyMaker';

/** Row of token icons, one for each grab or token that the player has chosen. */
const tokenRow = row(
  'tokens',
  { at: [0, 62], gap: -14 },
  Array.from({ length: MAX_GRABS }, (_, i) =>
    withComponents(sprite(`token${i}`, '', { size: [66, 66] }), component('PopUpAnimation')),
  ),
);

export default layout(
  'toyMaker/prefabs/view/toyMakerPropView',
  window({ title: '普通抓取', titleName: 'viewTitle', size: [620, 640] }, [
    sprite('viewBg', '', { at: [0, 118], size: [556, 270] }),
    itemCell('base_item', { at: [0, 172], width: 100, props: { touchEnable: true } }),
    tokenRow,
    frame('tips', 'panel/leather', { at: [0, -18], size: [540, 62] }),
    label('costTips', '', { at: [0, -16], size: [510, 40], style: { size: 24 } }),
    richText('toyMakerTips', 0, { at: [0, -14], style: { fontSize: 24, color: 0xfff6dc } }),
    stepButton('m10', '-10', [-205, -103]),
    stepButton('m1', '-', [-125, -103]),
    frame('ediBg', '', { at: [0, -103], size: COUNT_FIELD_SIZE }),
    label('ediLabel', '', { at: [0, -101], size: [120, 50], style: { size: 32, color: 0xffffff, outline: 3.6 } }),
    stepButton('a1', '+', [125, -103]),
    stepButton('a10', '+10', [205, -103]),
    button('cancelBtn', '取消', { at: [-136, -216], size: [216, 88], skin: 'purple' }),
    button('confirmBtn', '确定', { at: [136, -216], size: [216, 88] }),
  ]),
);
