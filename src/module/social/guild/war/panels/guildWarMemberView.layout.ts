import { label, layout, listSheet, shownBy, window } from '#component/kit';
import { fighterRow, guildHead } from './warParts';

/** Who belongs to one of the guilds that fight. */
export default layout(
  'guild_war/prefabs/view/guild_war_member_view',
  window({ title: '联盟成员', size: [680, 960], color: 'navy' }, [
    guildHead('l', [-190, 350], 0.62),
    label('guild_server_lb', '', { at: [-50, 372], align: 'left', size: [360, 40], style: { size: 26 } }),
    label('guild_fightcap_lb', '', { at: [-50, 332], align: 'left', size: [340, 36], style: { size: 26 } }),
    listSheet('member_list', {
      at: [0, -84],
      size: [620, 700],
      gap: 8,
      item: shownBy(fighterRow('member', []), 'GuildWarMemberItem'),
    }),
  ]),
);
