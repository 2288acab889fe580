import { label, layout, listSheet, node, renderedBy, sprite, window } from '#component/kit';
import { fighterRow, guildFlagAndName, quiltTextStyle } from './warElements';

/** Panel with the members of one of the two guilds in a match. */
export default layout(
  'guild_war/prefabs/view/guild_war_member_view',
  window({ title: '联盟成员', size: [680, 1040], color: 'navy', fitToRows: 'member_list' }, [
    node('guild', { at: [0, 370], size: [600, 186] }, [
      sprite('quilt', 'guild_war/ui/strip'),
      guildFlagAndName('l', [-190, 0]),
      label('guild_server_lb', '', { at: [-70, 24], align: 'left', size: [350, 40], style: quiltTextStyle(26) }),
      label('guild_fightcap_lb', '', {
        at: [-70, -22],
        align: 'left',
        size: [340, 36],
        style: quiltTextStyle(26, 0xfff2a6),
      }),
    ]),
    listSheet('member_list', {
      at: [0, -108],
      size: [620, 740],
      gap: 8,
      item: renderedBy(fighterRow('member', []), 'GuildWarMemberItem'),
    }),
  ]),
);
