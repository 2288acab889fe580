import {
  button,
  frame,
  ink,
  label,
  layout,
  node,
  playerHead,
  richText,
  scrollerList,
  shownBy,
  sprite,
  type Tree,
  tab,
  tabBar,
  window,
} from '#component/kit';
import { guildHead } from './warParts';

const fighter = (side: 'l' | 'r', way: -1 | 1): Tree =>
  node(`fighter_${side}`, { at: [178 * way, 8], size: [220, 130] }, [
    playerHead(`playerHead_${side}_node`, { at: [72 * way, 18], scale: 0.8 }),
    sprite(`res_icon_${side}`, '', { at: [18 * way, 34] }),
    label(`name_lb_${side}`, '', { at: [0, -34], size: [216, 30], style: { size: 23 } }),
    label(`fightcap_lb_${side}`, '', { at: [0, -60], size: [216, 28], style: { size: 20, color: ink.soft } }),
  ]);

const duel = shownBy(
  frame('duel', 'panel/card', { size: [600, 160] }, [
    fighter('l', -1),
    fighter('r', 1),
    label('date_lb', '', { at: [0, 58], size: [230, 26], style: { size: 20, color: ink.soft } }),
    button('detail_Btn', '回放', { at: [0, 0], size: [118, 58], skin: 'blue' }),
  ]),
  'GuildWarFightDetailInfoItem',
  { detail_Btn: 'watch' },
);

/** One match, route by route and duel by duel. */
export default layout(
  'guild_war/prefabs/view/guild_war_fight_detail_view',
  window({ title: '比赛详情', size: [690, 1130], color: 'navy', closeName: 'back_btn' }, [
    tabBar('route_tab_bar', { at: [0, 478], gap: 4, tab: tab(200) }),
    shownBy(
      frame('result_item', 'panel/card', { at: [0, 332], size: [628, 220] }, [
        guildHead('l', [-212, 20], 0.66),
        guildHead('r', [212, 20], 0.66),
        label('result_lb', '', { at: [0, 58], size: [200, 50], style: { size: 36, color: 0xffffff, outline: 5 } }),
        richText('result_desc_lb', 230, { at: [0, -14], style: { fontSize: 20, lineHeight: 28 } }),
        label('remain_team_lb_l', '', { at: [-212, -88], size: [240, 28], style: { size: 20, color: ink.soft } }),
        label('remain_team_lb_r', '', { at: [212, -88], size: [240, 28], style: { size: 20, color: ink.soft } }),
      ]),
      'GuildWarFightDetailResultItem',
    ),
    scrollerList('fight_list', {
      ...{ at: [0, -168], size: [628, 740], gap: 8, item: duel },
      ...{ hasGuest: true, fadesInto: 'cream' },
    }),
  ]),
);
