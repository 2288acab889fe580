import {
  button,
  frame,
  label,
  layout,
  type NodeSpec,
  node,
  playerHead,
  renderedBy,
  richText,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
} from '#component/kit';
import { guildFlagAndName, quiltTextStyle } from './warElements';

const fighterInfo = (side: 'l' | 'r', direction: -1 | 1): NodeSpec[] => {
  const align = direction < 0 ? 'left' : 'right';
  const textLabel = (name: string, y: number, size: number, color: number): NodeSpec =>
    label(`${name}_${side}`, '', { at: [212 * direction, y], align, size: [148, size * 1.4], style: { size, color } });
  return [
    playerHead(`playerHead_${side}_node`, { at: [258 * direction, 6], scale: 0.7 }),
    textLabel('name_lb', 34, 23, TEXT_COLORS.text),
    textLabel('server_lb', 4, 20, TEXT_COLORS.soft),
    textLabel('fightcap_lb', -26, 20, TEXT_COLORS.soft),
    sprite(`res_icon_${side}`, '', { at: [29 * direction, 22], scale: 0.74 }),
  ];
};

const duelRow = renderedBy(
  frame('duel', 'panel/card', { size: [600, 160] }, [
    sprite('pennants', 'guild_war/ui/pennants', { at: [0, 20], scale: 0.86 }),
    ...fighterInfo('l', -1),
    ...fighterInfo('r', 1),
    label('date_lb', '', { at: [0, 66], size: [230, 26], style: { size: 20, color: TEXT_COLORS.soft } }),
    button('detail_Btn', '回放', { at: [0, -46], size: [104, 54], skin: 'blue' }),
  ]),
  'GuildWarFightDetailInfoItem',
  { detail_Btn: 'watch' },
);

/** Details of a match, with a tab for each route. */
export default layout(
  'guild_war/prefabs/view/guild_war_fight_detail_view',
  window({ title: '比赛详情', size: [690, 1130], color: 'navy', closeName: 'back_btn' }, [
    tabBar('route_tab_bar', { at: [0, 478], gap: 4, tab: tab(200) }),
    renderedBy(
      node('result_item', { at: [0, 334], size: [600, 220] }, [
        sprite('quilt', 'guild_war/ui/strip', { at: [0, 14] }),
        guildFlagAndName('l', [-206, 14]),
        guildFlagAndName('r', [206, 14]),
        label('result_lb', '', { at: [0, 62], size: [210, 50], style: quiltTextStyle(36, 0xfff2a6) }),
        frame('words', 'pill/dark', { at: [0, -16], size: [232, 100] }, [
          richText('result_desc_lb', 216, { style: { fontSize: 20, lineHeight: 28, color: TEXT_COLORS.light } }),
        ]),
        label('remain_team_lb_l', '', {
          at: [-206, -96],
          size: [240, 28],
          style: { size: 21, color: TEXT_COLORS.soft },
        }),
        label('remain_team_lb_r', '', {
          at: [206, -96],
          size: [240, 28],
          style: { size: 21, color: TEXT_COLORS.soft },
        }),
      ]),
      'GuildWarFightDetailResultItem',
    ),
    scrollerList('fight_list', {
      at: [0, -168],
      size: [628, 740],
      gap: 8,
      item: duelRow,
      hasSleepingPup: true,
      fadesInto: 'cream',
    }),
  ]),
);
