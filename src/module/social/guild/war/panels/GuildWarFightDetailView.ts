/*
 * Shows the duels of one route at a time, chosen by a tab, and hides those whose time hasn't come
 * yet. Picking a tab stores the route and calls showRoute, which compares the records with the
 * server time and fills the result row and the list. For a running match a timer calls showRoute
 * again and again, and shownState lets it return early when no further duel has become visible.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { LIVES_PER_MEMBER, RouteDuels } from '#rules/guildWar/RouteDuels';
import { type Duel, getOwnResult, type Route } from '#rules/guildWar/routeState';
import { ROUTE_NAMES, ROUTES } from '#rules/guildWar/routes';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarFightDetailResultItem } from './GuildWarFightDetailResultItem';

export interface GuildWarFightDetailViewVo {
  readonly records: readonly Route[];
  readonly leftGuildId: number;
  readonly rightGuildId: number;
  readonly round: number;
  /** Whether the match is still running. If so, each duel appears when it takes place. */
  readonly isNeedCal?: boolean;
  /** Whether to show how many teams each guild has left. */
  readonly isShowLeftNum?: boolean;
}

/** Duels of a match between two guilds, up to the current time. */
@RefClass
export class GuildWarFightDetailView extends GuildBasePanel<GuildWarFightDetailViewVo> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_fight_detail_view';
  private match!: GuildWarFightDetailViewVo;
  /**
   * A value from ROUTES, not the index of the tab.
   */
  private route = 0;
  private shownState = '';

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    // The timer may fire before updateView has stored a match, hence the optional access.
    this.runEvery(1, () => this.match?.isNeedCal && this.showRoute());
  }

  override updateView(match: GuildWarFightDetailViewVo): void {
    this.match = match;
    // Cleared so that a new match is drawn even if its route and number of duels equal those of
    // the last one.
    this.shownState = '';
    const tabs = this.component('route_tab_bar', TabBarComponent);
    // Set before the index is chosen, so that the callback is in place for the first selection.
    tabs.onItemSelectCallback = (index) => {
      this.route = ROUTES[index];
      this.showRoute();
    };
    tabs.setData(ROUTES.map((route, index) => ({ index, text: `${ROUTE_NAMES[route]}战况` })));
    tabs.setIndex(0);
  }

  /** Shows the duels that have already taken place on the selected route. */
  private showRoute(): void {
    const { match, route } = this;
    const now = TimerManager.Ins.getServerTime();
    // The substitute record carries the route, so the result row can still name it.
    const recordInfo = match.records.find(({ index }) => index === route) ?? { index: route };
    const duels = Array.from(recordInfo.records ?? []);
    // A duel without a time counts as past.
    const pastDuels = duels.filter(({ battleDt = 0 }) => battleDt <= now);
    // With five visible duels on route 2 the key is "2 5". Changes to a duel that leave this
    // number alone don't cause a redraw.
    const state = `${route} ${pastDuels.length}`;
    if (state === this.shownState) return;
    this.shownState = state;
    const module = GuildWarModule.Ins;
    const { leftGuildId, rightGuildId, isShowLeftNum } = match;
    this.component('result_item', GuildWarFightDetailResultItem).data = {
      leftGuildId,
      rightGuildId,
      recordInfo,
      isOver: pastDuels.length === duels.length,
      waiting: match.isNeedCal && isShowLeftNum ? countWaiting(route, pastDuels) : undefined,
    };
    // The reversal works in place on the filtered copy, not on the match's records. It must stay
    // below countWaiting, which replays the duels in their recorded order.
    this.component('fight_list', ScrollerListComponent).dataProvider = pastDuels.reverse().map((info) => ({
      info,
      challengerBaseInfo: module.getBaseInfo(info.challenger ?? 0),
      beChallengerBaseInfo: module.getBaseInfo(info.beChallenger ?? 0),
    }));
  }
}

/** Returns how many teams of each guild are left on the route after the given duels. */
function countWaiting(route: number, duels: readonly Duel[]): [left: number, right: number] {
  // Replays the duels from the full member counts, with each result first converted to the own
  // guild's point of view.
  const module = GuildWarModule.Ins;
  const routeDuels = new RouteDuels(module.getMemberCounts(route));
  for (const duel of duels) routeDuels.addResult(getOwnResult(duel, (id) => module.isOwnMember(id)));
  // Rounded up, because a member who has lost only some lives still counts as a team. With two
  // lives per member, for example, 5 lives left would make 3 teams.
  return [Math.ceil(routeDuels.livesOf(0) / LIVES_PER_MEMBER), Math.ceil(routeDuels.livesOf(1) / LIVES_PER_MEMBER)];
}
