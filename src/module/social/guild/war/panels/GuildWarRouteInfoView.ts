import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { RouteTeam_GuildWar_S2C } from '#proxy/GuildWarProto';
import { MAX_ROUTE_MEMBERS, ROUTE_NAMES } from '#rules/guildWar/routes';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';

export interface GuildWarRouteInfoViewVo {
  readonly routeInfo: RouteTeam_GuildWar_S2C;
}

/** Members of the player's guild on a route, in the order in which they fight. */
@RefClass
export class GuildWarRouteInfoView extends GuildBasePanel<GuildWarRouteInfoViewVo> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_route_info_view';
  private route = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(GuildWarModule.Ins, GuildWarEventType.SelfGuildInfoUpdate, () => this.runOnNextFrame(this.showTeams));
  }

  override updateView({ routeInfo }: GuildWarRouteInfoViewVo): void {
    this.route = routeInfo.index ?? 0;
    this.showTeams();
  }

  private showTeams(): void {
    const { route } = this;
    const routes = [...(GuildWarModule.Ins.self?.routes ?? [])];
    const entities = [...(routes.find(({ index }) => index === route)?.entities ?? [])];
    this.label('title_lb').string = `${ROUTE_NAMES[route]}信息`;
    this.label('team_num_lb').string = `参战队伍：${entities.length}/${MAX_ROUTE_MEMBERS}`;
    this.component('team_list', ScrollerListComponent).dataProvider = entities.map(({ baseInfo, heroes }, i) => ({
      order: i + 1,
      route,
      baseInfo,
      heroes,
    }));
  }
}
