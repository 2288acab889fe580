import { button, label, layout, list, listSheet, shownBy, simpleItem, window } from '#component/kit';
import { fighterRow } from './warParts';

const member = shownBy(
  fighterRow('member', [
    list('hero_list', { at: [30, -20], gap: -4, scale: 0.42, item: simpleItem('hero') }),
    button('up_btn', '先上', { at: [138, 20], size: [96, 56], skin: 'blue' }),
    button('change_route_btn', '换线', { at: [240, 20], size: [96, 56], skin: 'green' }),
  ]),
  'GuildWarRouteInfoItem',
  { up_btn: 'moveUp', change_route_btn: 'changeRoute' },
);

/** Who stands on a route of the own guild, in the order in which they fight. */
export default layout(
  'guild_war/prefabs/view/guild_war_route_info_view',
  window({ title: '上路信息', titleName: 'title_lb', size: [680, 940], color: 'navy' }, [
    label('team_num_lb', '', { at: [-286, 384], align: 'left', size: [400, 40], style: { size: 27 } }),
    listSheet('team_list', {
      at: [0, -36],
      size: [620, 790],
      gap: 8,
      item: member,
      empty: '还没有人站在这一路',
    }),
  ]),
);
