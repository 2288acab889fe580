/*
 * Lays out a window with a tip and a scrolling list of level rows. The node names are the link to
 * the code: the panel looks up title, tip, button and list by name, and the row's component has a
 * method named after each node that it fills.
 */
import {
  characterModel,
  frame,
  hidden,
  label,
  layout,
  listSheet,
  node,
  renderedBy,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

const ROW_WIDTH = 556;
/**
 * The recruit's position depends on this height. With rows edge to edge, the next lower ledge has
 * its middle at 65 - 150 = -85 and is 18 thick, so its top is at -76, where the recruit stands.
 */
const ROW_HEIGHT = 150;

/**
 * Row for one level: a height mark on a door frame, and the bonus below the mark. In the row of the current level, a
 * recruit stands on the next lower mark.
 */
const levelRow = node('level_master', { size: [ROW_WIDTH, ROW_HEIGHT] }, [
  sprite('post', 'panel/beam', { at: [-228, 0], size: [92, ROW_HEIGHT] }),
  sprite('ledge', 'panel/beam', { at: [46, 65], size: [18, 456], angle: -90 }),
  sprite('string_left', 'panel/beam', { at: [-10, 50], size: [8, 20] }),
  sprite('string_right', 'panel/beam', { at: [230, 50], size: [8, 20] }),
  label('lb_level', '', { at: [-228, 60], size: [80, 40], style: { size: 28, color: TEXT_COLORS.light, outline: 3 } }),
  hidden(characterModel('recruit', 'corgi_rookie', { at: [-120, -76], scale: 0.25 })),
  frame('img_card', 'panel/card_read', { at: [110, -10], size: [328, 104] }),
  label('lb_attr', '', { at: [110, 10], size: [304, 40], style: { size: 24, color: TEXT_COLORS.stress } }),
  sprite('img_lock', 'shuzhi/lock', { at: [66, -29], size: [32, 32] }),
  label('lb_lock', '', { at: [130, -29], size: [90, 28], style: { size: 20, color: TEXT_COLORS.warning } }),
]);

/**
 * The path has to equal the panel's `skinName`.
 */
export default layout(
  'resources/prefabs/view/common/commonLevelMasterPanel',
  window({ title: '强化大师', titleName: 'lb_title', closeName: 'back_btn', size: [640, 860] }, [
    label('lb_tip', '', { at: [0, 334], size: [ROW_WIDTH, 60] }),
    listSheet('list_level', {
      at: [0, -50],
      size: [592, 690],
      background: 'biscuit',
      padding: [0, 12],
      item: renderedBy(levelRow, 'CommonLevelMasterPanelItem'),
    }),
  ]),
);
