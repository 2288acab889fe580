import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import type { GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildWarStatus_Guild_Enum as Status, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import type { GetBattleDetailR_GuildWar_S2C } from '#proxy/GuildWarProto';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarProxy } from '../GuildWarProxy';
import { RouteMap2Name } from '../GuildWarType';
import type { GuildWarMainView } from './GuildWarMainView';

// Opens a view. The buttons on the map call this function and the others in this file.

export const openView = (name: string, data?: unknown) => UIMgr.Ins.openByName(name, UILayerType.View, data);

/** Opens the list of a guild's members in the war. */
export function openMembers(guild: GuildBaseInfo_GameDef_S2C | undefined): void {
  if (guild) openView('GuildWarMemberView', { guild });
}

export function openRoute(index: number): void {
  const routeInfo = GuildWarModule.Ins.self?.routes?.find((route) => route.index === index);
  if (routeInfo?.entities?.length) openView('GuildWarRouteInfoView', { routeInfo });
  else PopMgr.Ins.showReason('暂无路线信息');
}

/** Opens the view for choosing the opposing tower at which a rocket is fired. */
export function openRocketSelection(map: GuildWarMainView): void {
  if (GuildWarModule.Ins.getCurPhaseInfo().status !== Status.Adjust) return;
  const towers = ROUTES.map((index) => map.node(`ta_${RouteMap2Name[index]}_r`).toWorld(0, 0));
  openView('GuildWarSelectRocketView', { towerPos: toList(towers) });
}

export function openRanking(): void {
  const isPeak = GuildWarModule.Ins.zoneInfo?.warType === Zone.Peak;
  openView('CommonRankAndRewardPanel', { configName: isPeak ? 'GuildWarRankPeak' : 'GuildWarRank' });
}

/**
 * Opens the duels of the player's guild in the current round. Before the battle starts, opens the duels of the last
 * round instead.
 */
export function openMatchDetails(map: GuildWarMainView): void {
  const { curRoundPhaseTiemInfo, myRecords, opponent, ownGuild } = GuildWarModule.Ins;
  const { roundNum = 1 } = curRoundPhaseTiemInfo ?? {};
  const guildId = ownGuild?.id ?? 0;
  const lastRound = roundNum - 1;
  const showLastRound = ({ info }: GetBattleDetailR_GuildWar_S2C) => {
    if (!info) return;
    const { routes, leftGuildId, rightGuildId } = info;
    const viewData = {
      records: routes,
      leftGuildId,
      rightGuildId,
      isNeedCal: false,
      isShowLeftNum: false,
      round: lastRound,
    };
    openView('GuildWarFightDetailView', viewData);
  };
  if (lastRound > 0 && GuildWarModule.Ins.getCurPhaseInfo().status < Status.Battle) {
    GuildWarProxy.Ins.GetBattleDetailRequest(
      { guildId, round: lastRound },
      [map.whileShown(showLastRound)],
      map.lockButton('battle_team_btn'),
    );
    return;
  }
  openView('GuildWarFightDetailView', {
    records: toList(myRecords),
    leftGuildId: guildId,
    rightGuildId: opponent?.guild?.id ?? 0,
    isNeedCal: true,
    isShowLeftNum: roundNum > 1,
    round: roundNum,
  });
}
