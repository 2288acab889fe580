import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs } from '../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType, RankItemShowType } from '../social/rank/RankEnumType';

addRankingTabs('CanyonRank', [
  {
    viewType: CommonRankAndRewardPanelViewType.RANK,
    rankType: Ranking.RankingTypeCanyon,
    tabTxt: '峡谷守卫战',
    cacheTime: 0,
    rankTypeTxt: '波数',
    decorateValueFunc: (value, showType) => (showType === RankItemShowType.Top3 ? `第${value}波` : `${value}波数`),
  },
]);
