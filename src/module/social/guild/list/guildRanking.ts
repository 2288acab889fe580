/*
 * Importing this module is enough to register the guild tab for 'GuajiRankView'; nothing is
 * exported, and formatStrength renders the tab's values.
 */
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs, formatStrength } from '../../rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../../rank/RankEnumType';

addRankingTabs('GuajiRankView', [
  {
    viewType: CommonRankAndRewardPanelViewType.RANK,
    rankType: Ranking.RankingTypeGuild,
    tabTxt: '联盟',
    rankTypeTxt: '战力',
    decorateValueFunc: formatStrength,
  },
]);
