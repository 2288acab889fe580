/*
 * Adds a tab with the rewards for laps to the ranking panel `Act343RoundRewards`. The registration
 * happens on import, whereas the rows are computed from the current activity data when
 * `getRewardList` is called.
 */
import { toRecord } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { addRankingTabs, type ShowRewardRow } from '../../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType } from '../../social/rank/RankEnumType';
import { listOf } from '../activityData';
import { ActivityModule } from '../common/ActivityModule';

/**
 * Returns the rewards for finishing laps, divided into groups of `pageSize` laps. The list ends with the group that
 * contains the next reward to claim.
 */
function getRewardList(): ShowRewardRow[] {
  const { config } = ActivityModule.Ins.getInfo(Code.DiceBoard) ?? {};
  if (!config) return [];
  const [laps, pageSize] = [config[3], config[5]];
  const claimedCount = listOf(ActivityModule.Ins.getData(Code.DiceBoard)?.targeted).length || 1;
  // A full group moves the list on to the next one. With groups of 5, 3 claimed rewards show 5
  // laps, while 5 claimed ones count as 6 and show 10.
  const shownCount = claimedCount % pageSize === 0 ? claimedCount + 1 : claimedCount;
  return laps
    .slice(0, Math.ceil(shownCount / pageSize) * pageSize)
    .map(([id, rewards]) => ({
      targetDesc: `第${id}圈`,
      rewards: rewards.map(toRecord),
      additionData: { id },
      isReceive: false,
    }))
    .sort((a, b) => a.additionData.id - b.additionData.id);
}

// `titleBar` names the two columns: the lap and its rewards.
addRankingTabs('Act343RoundRewards', [
  {
    viewType: CommonRankAndRewardPanelViewType.SHOW_REWARD,
    titleStr: '奖励详情',
    titleBar: { title_01: '圈数', title_02: '奖励' },
    getRewardList,
  },
]);
