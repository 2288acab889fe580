import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { offerRanking, strengthWords } from '../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../../rank/RankEnumType';

offerRanking('GuajiRankView', [
  {
    viewType: CommonRankAndRewardPanelViewType.RANK,
    rankType: Ranking.RankingTypeGuild,
    tabTxt: '联盟',
    rankTypeTxt: '战力',
    decorateValueFunc: strengthWords,
  },
]);
