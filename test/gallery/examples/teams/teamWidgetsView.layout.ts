/*
 * Places two team boards and a pennant, which TeamWidgetsView looks up by name.
 */
import { layout, page, teamBoard, teamPennant } from '#component/kit';

export default layout(
  'gallery/prefabs/teamWidgetsView',
  page('队伍', 'teal', [
    teamBoard('board', { at: [0, 260] }),
    teamBoard('free_board', { at: [0, -120] }),
    teamPennant('team', { at: [0, -400] }),
  ]),
);
