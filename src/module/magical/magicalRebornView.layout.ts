/*
 * Lays out the window that confirms a reset: the baby with a speech bubble, the refund rule, a
 * grid of returned items, a note on engraving and two buttons. The grid has its own text for a
 * relic with nothing to return.
 */
import {
  button,
  buttonRow,
  columnWindow,
  frame,
  itemCell,
  label,
  layout,
  node,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

/**
 * Shared by the sections to keep their edges aligned, with 40 left on either side of the 660
 * window.
 */
const WIDTH = 580;

/**
 * The rule row needs 92 + 10 + 470 = 572, so its text has just 8 to spare.
 */
export default layout(
  'magical/prefabs/magicalRebornView',
  columnWindow({ title: '重生', width: 660 }, [
    node('giver', { size: [WIDTH, 150] }, [
      sprite('baby', '', { scale: 0.56 }),
      sprite('mood', 'magical/ui/mood/wide', { scale: 0.56 }),
      sprite('bubble', 'magical/ui/burp', { at: [136, 34], scale: 1.3 }),
      label('lb_giver', '都还你！', { at: [136, 44], style: { size: 27 } }),
    ]),
    row('rule', { gap: 10, size: [WIDTH, 50] }, [
      frame('full', 'pill/green', { size: [92, 44] }, [
        label('lb_full', '全额', { at: [0, 1], style: { size: 24, color: 0xffffff, outline: 3 } }),
      ]),
      label('lb_rule', '返还100%养成资源，神器重置为初始状态', { size: [470, 40], style: { size: 25 } }),
    ]),
    frame('returned', 'panel/biscuit', { size: [WIDTH, 266] }, [
      scrollerList('rewards', {
        size: [WIDTH - 20, 250],
        type: 'grid',
        gap: 12,
        padding: [12, 8],
        empty: '它还没吃过东西',
        item: itemCell('returned_item', { width: 98, type: 'MagicalRebornPanelItem', props: { touchEnable: true } }),
      }),
    ]),
    label('lb_engraved', '刻印消耗的道具不会返还', { style: { size: 22, color: TEXT_COLORS.soft } }),
    buttonRow([button('btn_cancel', '取消', { skin: 'purple' }), button('btn_confirm', '确定')]),
  ]),
);
