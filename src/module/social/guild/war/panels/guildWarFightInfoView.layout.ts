import {
  button,
  frame,
  hidden,
  label,
  layout,
  node,
  pillMarker,
  pinned,
  plainTab,
  playerHead,
  scrollerList,
  shownBy,
  type Tree,
  tabBar,
  window,
} from '#component/kit';
import { guildHead } from './warParts';

const match = (name: string, at?: [number, number]): Tree =>
  shownBy(
    frame(name, 'panel/card', { at, size: [600, 176] }, [
      guildHead('l', [-208, 10], 0.56),
      guildHead('r', [208, 10], 0.56),
      label('status_lb', '', { at: [0, 62], size: [190, 32], style: { size: 22 } }),
      label('score_lb', '', { at: [0, 20], size: [160, 60], style: { size: 46, color: 0xffffff, outline: 5 } }),
      label('add_score_lb_l', '', { at: [-208, 74], size: [150, 30], style: { size: 20 } }),
      label('add_score_lb_r', '', { at: [208, 74], size: [150, 30], style: { size: 20 } }),
      button('detail_lb', '比赛详情', { at: [0, -46], size: [156, 58], skin: 'blue' }),
    ]),
    'GuildWarFightInfoItem',
    { detail_lb: 'openDetails' },
  );

const mvp = (side: 'l' | 'r', at: [number, number]): Tree =>
  node(`mvp_item_${side}`, { at, size: [250, 80] }, [
    playerHead(`mvp_head_${side}`, { at: [-80, 0], scale: 0.72 }),
    label(`mvp_name_${side}`, '', { at: [-34, 0], align: 'left', size: [170, 36], style: { size: 23 } }),
  ]);

/** The matches of a round, that of the own guild first. */
export default layout(
  'guild_war/prefabs/view/guild_war_fight_info_view',
  window({ title: '对战列表', size: [690, 1130], color: 'navy', closeName: 'back_btn' }, [
    tabBar('round_tab_bar', { at: [0, 482], gap: 2, tab: plainTab([86, 54]), marker: pillMarker() }),
    node('round_bg_01', { at: [0, 428], size: [600, 40] }, [label('round_lb_01', '', { style: { size: 26 } })]),
    match('my_guild_item', [0, 320]),
    node('round_bg_02', { at: [0, 210], size: [600, 40] }, [label('round_lb_02', '其他对战', { style: { size: 26 } })]),
    node('matches', { at: [0, 6], size: [628, 820] }, [
      pinned(
        scrollerList('fight_list', {
          ...{ size: [628, 590], gap: 8, item: match('match') },
          ...{ hasGuest: true, fadesInto: 'cream' },
        }),
        { top: 226, bottom: 0 },
      ),
    ]),
    frame('mvp_gp', 'panel/card', { at: [0, -470], size: [628, 112] }, [
      label('mvp_title', '三胜MVP', { at: [-248, 0], size: [120, 40], style: { size: 26 } }),
      mvp('l', [-60, 0]),
      mvp('r', [190, 0]),
      hidden(label('mvp_none_item', '暂无MVP', { at: [60, 0], style: { size: 25 } })),
    ]),
  ]),
);
