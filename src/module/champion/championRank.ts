/*
 * Adds the tower's tab to the ranking when the module is loaded, so it must be imported before the
 * ranking opens.
 */
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs } from '../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType, RankItemShowType } from '../social/rank/RankEnumType';

addRankingTabs('ChampionRank', [
  {
    viewType: CommonRankAndRewardPanelViewType.RANK,
    rankType: Ranking.RankingTypeChampion,
    tabTxt: '荣耀之塔',
    rankTypeTxt: '层数',
    // A value of 120 becomes 第120层 for the top three and 120层 elsewhere.
    decorateValueFunc: (value, showType) => (showType === RankItemShowType.Top3 ? `第${value}层` : `${value}层`),
  },
]);
