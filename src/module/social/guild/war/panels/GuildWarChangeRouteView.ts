import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { RefClass } from '#engine/base/ClassUtils';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarProxy } from '../GuildWarProxy';

interface RouteChange {
  readonly playerId: number;
  /** Route on which the member was when the panel opened. */
  readonly from: number;
}

/** Moves a member to another route. */
@RefClass
export class GuildWarChangeRouteView extends GuildBasePanel<RouteChange> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_change_route_view';
  private routeChange!: RouteChange;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    for (const to of ROUTES) this.onTap(`route_${to}`, () => this.moveTo(to));
  }

  override updateView(routeChange: RouteChange): void {
    this.routeChange = routeChange;
    for (const route of ROUTES) this.node(`route_${route}`).active = route !== routeChange.from;
  }

  /**
   * Moves the member to another route. If another leader has already moved the member, the request fails, and the data
   * is requested again.
   */
  private moveTo(to: number): void {
    const closeOnEnd = this.closeOnSuccess(`route_${to}`);
    const onEnd = fetchAfterRefusal(closeOnEnd, () => GuildWarProxy.Ins.GetGuildWarInfoRequest());
    GuildWarProxy.Ins.ChangeRouteRequest({ ...this.routeChange, to }, [], onEnd);
  }
}
