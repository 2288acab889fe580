/*
 * Lays out the window with all guild bosses as a scrolling grid. Each cell holds the parts for a
 * boss's model, level, name and beaten mark, and is rendered by GuildTranscriptBossInfoItem, whose
 * openRanking is bound to the cell's button.
 */
import {
  button,
  component,
  frame,
  label,
  layout,
  node,
  renderedBy,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

/**
 * Three cells fill the list exactly: 3 * 186 plus two gaps of 14 plus a padding of 13 on both
 * sides is 612, the width of boss_list. A wider cell would leave room for only two.
 */
const [WIDTH, HEIGHT] = [186, 232];

const bossRow = renderedBy(
  node('stage', { size: [WIDTH, HEIGHT] }, [
    frame('root_bg_img', 'guild/ui/sl_img_juesekuang2', { size: [WIDTH, HEIGHT] }),
    node('model', { at: [0, -78], scale: [-0.32, 0.32], components: [component('RoleSpine')] }),
    withComponents(sprite('eyes', 'guild/ui/boss/eyes'), component('Blinking')),
    frame('level', 'pill/dark', { at: [-62, 88], size: [50, 36] }, [
      label('level_lb', '', { size: [40, 32], style: { size: 23, color: TEXT_COLORS.number } }),
    ]),
    label('boss_name_lb', '', {
      at: [28, 89],
      size: [124, 34],
      style: { size: 23, color: TEXT_COLORS.light, outline: 3 },
    }),
    sprite('broom', 'guild/ui/boss/broom', { at: [66, -8] }),
    sprite('death_img', 'guild/ui/boss/beaten', { at: [-6, 4] }),
    button('rank_btn', '排行', { at: [0, -86], size: [120, 50], skin: 'green' }),
  ]),
  'GuildTranscriptBossInfoItem',
  { rank_btn: 'openRanking' },
);

/**
 * The row height for tallRows is a cell plus the gap, 232 + 14 = 246, so it has to change together
 * with the gap of the list.
 */
export default layout(
  'guild/prefabs/view/guildTranscriptBossListView',
  window({ title: '关卡', size: [680, 1010], closeName: 'back_btn', tallRows: ['boss_list', HEIGHT + 14] }, [
    scrollerList('boss_list', {
      at: [0, -22],
      size: [612, 900],
      type: 'grid',
      gap: 14,
      padding: [13, 8],
      item: bossRow,
      fadesInto: 'cream',
    }),
  ]),
);
