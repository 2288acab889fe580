import { UIMgr } from '#core/manager/UIMgr';
import { Json } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Contribution } from '#rules/activities/race';
import { addRankingTabs, type RankTabConfig } from '../../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../../social/rank/RankEnumType';
import { ActivityProxy } from '../common/ActivityProxy';

const rankingTab = (rankType: Ranking, titleStr: string, rankTypeTxt: string): RankTabConfig => ({
  viewType: CommonRankAndRewardPanelViewType.RANK,
  rankType,
  rankSubType: Code.ResourceRanking,
  tabTxt: titleStr,
  titleStr,
  rankTypeTxt,
  showServerNum: true,
});

/** Opens the list of what the guild's members have contributed. */
function showContributions(): void {
  const openList = ({ info }: { info?: string }) => {
    const contributions = Json.parse<Contribution[]>(info) ?? [];
    UIMgr.Ins.openByName('ActView23GuildRankView', UILayerType.View, contributions);
  };
  ActivityProxy.Ins.GetCommonDetailInfoRequest({ code: Code.ResourceRanking }, [UIMgr.Ins.ifViewsUnchanged(openList)]);
}

addRankingTabs('RankingTypeActivity23', [
  rankingTab(Ranking.RankingTypeActivity23Player, '里程榜', '里程'),
  { ...rankingTab(Ranking.RankingTypeActivity23Guild, '荣耀榜', '荣耀'), showCheckFunc: showContributions },
]);
