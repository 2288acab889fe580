import { addRankingTabs } from '../../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../../social/rank/RankEnumType';
import { getShowRewardList } from './curCycleConfig';

addRankingTabs('FrightChallengeRewards', [
  {
    viewType: CommonRankAndRewardPanelViewType.SHOW_REWARD,
    titleStr: '奖励详情',
    titleBar: { title_01: '关卡', title_02: '奖励' },
    getRewardList: getShowRewardList,
  },
]);
