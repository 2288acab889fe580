/*
 * Lays out the window for choosing relics: the count of chosen pieces, a scrolling sheet of cards
 * and the confirm button. The card is built first, then bound to its row component and used as the
 * item of the sheet.
 */
import { bindComponent, button, label, layout, list, listSheet, TEXT_COLORS, window } from '#component/kit';
import { attrRow, magicalCard } from '../magicalElements';

const WIDTH = 580;
/**
 * Left edge of a card, measured from its centre: -290.
 */
const LEFT = -WIDTH / 2;

/**
 * Only the parts special to this list are given here. `cell`, `lock` and `lb_name`, which the
 * binding below also names, have to come from `magicalCard`.
 */
const card = magicalCard(
  'candidate',
  [WIDTH, 164],
  [
    list('attrs', { at: [-8, 2], type: 'vertical', item: attrRow('attr', 310, { scale: 0.88 }) }),
    label('lb_desc', '', {
      at: [LEFT + 146, -46],
      align: 'left',
      size: [270, 52],
      style: { size: 20, color: TEXT_COLORS.soft },
    }),
    label('lb_count', '', { at: [WIDTH / 2 - 84, 46], style: { size: 23 } }),
    button('btn_choose', '选择', { at: [WIDTH / 2 - 84, 0], size: [136, 58] }),
  ],
);

export default layout(
  'magical/prefabs/magicalUpStarItemSelectView',
  window({ title: '神器选择', size: [680, 980] }, [
    label('lb_chosen', '', { at: [0, 396], style: { size: 27 } }),
    listSheet('candidates', {
      at: [0, 14],
      size: [612, 700],
      background: 'biscuit',
      gap: 12,
      empty: '暂无神器',
      item: bindComponent(card, 'MagicalUpStarItemSelectPanelItem', {
        cell: 'BaseItem',
        lock: 'Node',
        lb_name: 'Label',
        attrs: 'ListView',
        lb_desc: 'Label',
        lb_count: 'Label',
        btn_choose: 'GameButton',
      }),
    }),
    button('btn_confirm', '确定', { at: [0, -396], size: [300, 92] }),
  ]),
);
