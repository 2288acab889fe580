import { button, itemCell, label, layout, list, listSheet, renderedBy, window } from '#component/kit';
import { fighterRow } from './warElements';

const memberRow = renderedBy(
  fighterRow(
    'member',
    [
      list('hero_list', {
        at: [-150, -28],
        anchor: [0, 0.5],
        gap: 4,
        room: 326,
        item: itemCell('hero', { width: 56 }),
      }),
      button('up_btn', '先上', { at: [232, 34], size: [104, 56], skin: 'blue' }),
      button('change_route_btn', '换线', { at: [232, -32], size: [104, 56], skin: 'green' }),
    ],
    { height: 142, strengthPosition: [28, 39] },
  ),
  'GuildWarRouteInfoItem',
  { up_btn: 'moveUp', change_route_btn: 'changeRoute' },
);

/** Members of the player's guild on a route, in the order in which they fight. */
export default layout(
  'guild_war/prefabs/view/guild_war_route_info_view',
  window({ title: '上路信息', titleName: 'title_lb', size: [680, 1040], color: 'navy', fitToRows: 'team_list' }, [
    label('team_num_lb', '', { at: [-286, 434], align: 'left', size: [400, 40], style: { size: 27 } }),
    listSheet('team_list', {
      at: [0, -36],
      size: [620, 890],
      gap: 8,
      item: memberRow,
      empty: '还没有人站在这一路',
    }),
  ]),
);
