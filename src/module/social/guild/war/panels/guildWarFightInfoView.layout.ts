import {
  button,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pillMarker,
  pinned,
  plainTab,
  playerHead,
  renderedBy,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tabBar,
  window,
} from '#component/kit';
import { guildFlagAndName, quiltTextStyle } from './warElements';

/**
 * Points that a guild has gained, and a button that shows the guild's best player. Both are beside the guild's flag.
 */
const pointsAndMvp = (side: 'l' | 'r', x: number): NodeSpec[] => [
  label(`add_score_lb_${side}`, '', { at: [x, 44], size: [104, 30], style: quiltTextStyle(21, 0xfff2a6) }),
  button(`mvp_btn_${side}`, 'MVP', { at: [x, -2], size: [92, 50] }),
];

const matchRow = (name: string, at?: [number, number]): NodeSpec =>
  renderedBy(
    node(name, { at, size: [600, 186] }, [
      sprite('quilt', 'guild_war/ui/strip'),
      guildFlagAndName('l', [-222, 2]),
      guildFlagAndName('r', [222, 2]),
      ...pointsAndMvp('l', -118),
      ...pointsAndMvp('r', 118),
      label('status_lb', '', { at: [0, 70], size: [190, 32], style: quiltTextStyle(23) }),
      label('score_lb', '', { at: [0, 16], size: [130, 60], style: { size: 48, color: 0xffffff, outline: 5 } }),
      button('detail_lb', '比赛详情', { at: [0, -54], size: [156, 58], skin: 'blue' }),
    ]),
    'GuildWarFightInfoItem',
    { detail_lb: 'openDetails', mvp_btn_l: 'lookLeft', mvp_btn_r: 'lookRight' },
  );

/** Matches of a round. The match of the player's guild is at the top. */
export default layout(
  'guild_war/prefabs/view/guild_war_fight_info_view',
  window({ title: '对战列表', size: [690, 1130], color: 'navy', closeName: 'back_btn' }, [
    tabBar('round_tab_bar', { at: [0, 482], gap: 2, tab: plainTab([86, 54]), marker: pillMarker() }),
    node('round_bg_01', { at: [0, 430], size: [600, 40] }, [label('round_lb_01', '', { style: { size: 26 } })]),
    matchRow('my_guild_item', [0, 314]),
    node('round_bg_02', { at: [0, 196], size: [600, 40] }, [label('round_lb_02', '其他对战', { style: { size: 26 } })]),
    node('matches', { at: [0, 6], size: [628, 820] }, [
      pinned(
        scrollerList('fight_list', {
          size: [628, 576],
          gap: 8,
          padding: [0, 4],
          item: matchRow('match'),
          hasSleepingPup: true,
          fadesInto: 'cream',
        }),
        { top: 242, bottom: 0 },
      ),
    ]),
    frame('mvp_gp', 'panel/card', { at: [0, -470], size: [628, 112] }, [
      sprite('cup', 'guild_war/ui/ui_atlas/trophy', { at: [-254, 4] }),
      label('mvp_title', '三胜MVP', {
        at: [-136, 2],
        size: [130, 40],
        style: { size: 28, color: TEXT_COLORS.warning },
      }),
      node('mvp_item', { at: [120, 0], size: [360, 90] }, [
        playerHead('mvp_head', { at: [-120, 2], scale: 0.8 }),
        label('mvp_name', '', { at: [-66, 18], align: 'left', size: [230, 36], style: { size: 26 } }),
        label('mvp_guild', '', {
          at: [-66, -18],
          align: 'left',
          size: [230, 32],
          style: { size: 22, color: TEXT_COLORS.soft },
        }),
      ]),
      hidden(label('mvp_none_item', '暂无MVP', { at: [110, 2], style: { size: 26, color: TEXT_COLORS.soft } })),
    ]),
  ]),
);
