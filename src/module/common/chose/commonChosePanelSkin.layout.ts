/*
 * Lays out the window that CommonChosePanel fills: a title, a description, two lists at the same
 * position and a confirm button. The panel finds its parts by these names and gives its entries to
 * one list per opening. Both lists render their cells with ChoseItem, but heroes get a taller cell
 * with a name.
 */
import {
  bunkBeds,
  button,
  itemCell,
  label,
  layout,
  listSheet,
  type NodeOptions,
  type NodeSpec,
  node,
  renderedBy,
  sprite,
  tickable,
  window,
} from '#component/kit';

const EMPTY_TEXT = '没有可选择的';

/**
 * The extra children sit beside chose_place, not inside it, so its position and scale don't affect
 * them.
 */
const candidateCell = (size: [number, number], options: NodeOptions, children: NodeSpec[] = []): NodeSpec =>
  node('chose_item', { size }, [
    node('chose_place', options, [
      itemCell('chose_cell'),
      label('chose_level', '', { at: [-48, 42], align: 'left', style: { size: 23, color: 0xffffff, outline: 3 } }),
      sprite('locked', 'shuzhi/lock', { at: [36, -34], size: [34, 34] }),
    ]),
    ...children,
  ]);

const itemCandidate = candidateCell([112, 112], {});
/**
 * 98 / 112 is 0.875, so a width of 112 is drawn as 98.
 */
const heroCandidate = candidateCell([130, 184], { at: [0, 20], scale: 98 / 112 }, [
  label('chose_name', '', { at: [0, -69], size: [124, 32], style: { size: 22 } }),
]);
/** Mark on a chosen hero: a travel bundle. */
const chosenMark = sprite('bundle', 'bunks/bundle', { at: [-42, -18] });

export default layout(
  'resources/prefabs/view/entites/CommonChosePanelSkin',
  window({ title: '选择', titleName: 'lb_title', size: [668, 1040] }, [
    label('lb_desc', '', { at: [0, 422], size: [560, 64] }),
    listSheet('ScrollView', {
      at: [0, 8],
      size: [596, 748],
      background: 'biscuit',
      type: 'grid',
      gap: [27, 20],
      padding: [18, 18],
      item: tickable(renderedBy(itemCandidate, 'ChoseItem')),
      empty: EMPTY_TEXT,
    }),
    bunkBeds('beds_list', {
      at: [0, 8],
      rows: 4,
      item: tickable(renderedBy(heroCandidate, 'ChoseItem'), { corner: [42, 64], more: [chosenMark] }),
      empty: EMPTY_TEXT,
    }),
    button('btn_confirm', '确定', { at: [0, -424], size: [260, 88] }),
  ]),
);
