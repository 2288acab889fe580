/*
 * Lays out the window for choosing a relic to wear: a list of cards with attributes, a gain value
 * and a wear button, plus a button for opening boxes.
 */
import {
  bindComponent,
  button,
  hidden,
  label,
  layout,
  list,
  node,
  row,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { listWithBoxButton } from '../bag/listWithBoxButton';
import { attrRow, magicalCard } from './magicalElements';

const WIDTH = 580;
const LEFT = -WIDTH / 2;

/**
 * The scaled attribute rows are about 273 wide and end near x = 128, while `side` begins at 206 -
 * 70 = 136. Wider rows would run under the button.
 */
const card = magicalCard(
  'candidate',
  [WIDTH, 164],
  [
    list('attrs', { at: [-8, -24], type: 'vertical', gap: 4, item: attrRow('attr', 310, { scale: 0.88 }) }),
    hidden(sprite('best', 'magical/ui/best', { at: [LEFT + 34, 66] })),
    node('side', { at: [WIDTH / 2 - 84, 3], size: [140, 150] }, [
      row('gain', { at: [0, 46], gap: 4 }, [
        sprite('fight_icon', 'attr/attack', { size: [32, 32] }),
        label('lb_gain', '', { style: { size: 23, color: TEXT_COLORS.stress } }),
      ]),
      button('btn_wear', '穿戴', { at: [0, 0], size: [136, 58] }),
      label('lb_wearer', '', { at: [0, -50], size: [146, 30], style: { size: 20, color: TEXT_COLORS.warning } }),
    ]),
  ],
);

/**
 * `cell` and `lb_name` come from `magicalCard`, the other bound nodes from the card above.
 */
export default layout(
  'magical/prefabs/magicalSelectView',
  window({ title: '神器选择', size: [680, 980] }, [
    ...listWithBoxButton('magicals', '开神器匣', {
      top: 416,
      width: 612,
      background: 'biscuit',
      gap: 12,
      empty: '暂无神器',
      item: bindComponent(card, 'MagicalSelectPanelItem', {
        cell: 'BaseItem',
        lb_name: 'Label',
        attrs: 'ListView',
        best: 'Node',
        lb_gain: 'Label',
        gain: 'Node',
        btn_wear: 'GameButton',
        lb_wearer: 'Label',
      }),
    }),
  ]),
);
