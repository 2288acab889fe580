import { canManageGuild } from '#config/guild/positions';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { Entity_GuildWar_S2C } from '#proxy/GuildWarProto';
import { heroLoaderOf } from '../../../../common/hero/heroDisplay';
import { PlayerModule } from '../../../../player/PlayerModule';
import { GuildModule } from '../../GuildModule';
import { GuildWarProxy } from '../GuildWarProxy';
import { FighterItem, type FighterVo } from './FighterItem';
import { GuildWarChangeRouteView } from './GuildWarChangeRouteView';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarRouteInfoItem: GuildWarRouteInfoItem;
  }
}

export interface GuildWarRouteInfoItemVo extends FighterVo {
  readonly route: number;
  readonly heroes: Entity_GuildWar_S2C['heroes'];
}

/**
 * List row of a member on a route. Members can change their own route. Leaders can change the route of every member and
 * the order in which the members fight.
 */
@RefClass
export class GuildWarRouteInfoItem extends FighterItem<GuildWarRouteInfoItemVo> {
  hero_list() {
    return { dataProvider: Array.from(this.data.heroes ?? [], heroLoaderOf) };
  }

  up_btn() {
    return { active: canManageGuild(GuildModule.Ins.position) && this.data.order > 1 };
  }

  change_route_btn() {
    const isOwn = this.playerId === PlayerModule.Ins.playerInfo?.playerId;
    return { active: isOwn || canManageGuild(GuildModule.Ins.position) };
  }

  moveUp(): void {
    GuildWarProxy.Ins.MoveUpRequest({ playerId: this.playerId }, [], this.lockButton('up_btn'));
  }

  changeRoute(): void {
    const { route, baseInfo } = this.data;
    if (!baseInfo) PopMgr.Ins.showReason('该成员已离开联盟');
    else UIMgr.Ins.open(GuildWarChangeRouteView, UILayerType.View, { playerId: this.playerId, from: route });
  }

  private get playerId(): number {
    return this.data.baseInfo?.playerId ?? 0;
  }
}
