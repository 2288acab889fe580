import { fetchAfterRefusal } from '#core/game/fetchAfterRefusal';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildBaseView } from '../../GuildBaseView';
import { GuildWarProxy } from '../GuildWarProxy';
import { RouteMap2Name } from '../GuildWarType';

export interface GuildWarSelectRocketViewVo {
  /** Screen positions of the opponent's towers, from the top route to the bottom route. */
  readonly towerPos?: readonly Point[];
}

/** Flight time of the rocket, in seconds. */
const FLIGHT_SECONDS = 0.6;

/** Lets a leader choose the route that a rocket reveals. */
@RefClass
export class GuildWarSelectRocketView extends GuildBaseView<GuildWarSelectRocketViewVo> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_select_rocket_view';

  override addEvents(): void {
    this.onTap('shade', this.close);
    for (const route of ROUTES) this.onTap(`select_area_${RouteMap2Name[route]}`, () => this.requestRocket(route));
  }

  override updateView({ towerPos = [] }: GuildWarSelectRocketViewVo): void {
    this.node('rocket_eff').active = false;
    for (const [i, route] of ROUTES.entries()) {
      const area = this.node(`select_area_${RouteMap2Name[route]}`);
      const { x, y } = area.parent!.toLocal(towerPos[i]?.x ?? 0, towerPos[i]?.y ?? 0);
      area.active = towerPos[i] !== undefined;
      area.setPosition(x, y + 60);
    }
  }

  /**
   * Fires a rocket at a route. If another leader has already fired one, the request fails, and the data is requested
   * again.
   */
  private requestRocket(route: number): void {
    const area = this.node(`select_area_${RouteMap2Name[route]}`);
    const unlockButton = this.lockButton(area.name);
    const onEnd = fetchAfterRefusal(unlockButton, () => GuildWarProxy.Ins.GetGuildWarInfoRequest());
    GuildWarProxy.Ins.FireRocketRequest({ index: route }, [this.whileShown(() => this.playRocketFlight(area))], onEnd);
  }

  private playRocketFlight({ x, y }: Node): void {
    const rocket = this.node('rocket_eff');
    rocket.setPosition(0, -640);
    rocket.active = true;
    rocket.angle = (Math.atan2(y + 640, x) * 180) / Math.PI - 90;
    tween(rocket)
      .to(FLIGHT_SECONDS, { x, y }, { easing: 'inQuad' })
      .call(() => this.close())
      .ownedBy(rocket)
      .start();
  }
}
