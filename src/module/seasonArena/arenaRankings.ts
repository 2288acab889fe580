/*
 * Registers, when it is imported, the ranking and reward tabs that the arena's main screen opens
 * by their configuration names.
 */
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs } from '../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../social/rank/RankEnumType';

const { RANK, REWARD } = CommonRankAndRewardPanelViewType;

addRankingTabs('SeasonArenaRank', [
  { viewType: RANK, rankType: Ranking.RankingTypeSeasonArenaDaily, rankTypeTxt: '积分' },
]);

/**
 * Uses one text both for the tab and for the title above its rewards.
 */
const rewardTab = (rankType: Ranking, titleStr: string) => ({
  viewType: REWARD,
  rankType,
  tabTxt: titleStr,
  titleStr,
});

addRankingTabs('SeasonArenaReward', [
  rewardTab(Ranking.RankingTypeSeasonArenaDaily, '每日结算'),
  rewardTab(Ranking.RankingTypeSeasonArenaWeek, '每周结算'),
]);
