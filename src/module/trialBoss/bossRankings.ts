/*
 * Registers the ranking and reward tabs of both bosses as a side effect of being imported, so the
 * import must run before a panel looks them up. Each key is a rankingConfigPrefix from BOSS_TABS
 * followed by Rank or Reward, and the two must stay in step.
 */
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { addRankingTabs, type RankTabConfig } from '../social/rank/RankConfig';
import { CommonRankAndRewardPanelViewType as Page } from '../social/rank/RankEnumType';
import { ServerBossModule } from './ServerBossModule';
import { TrialBossModule } from './TrialBossModule';

const damageRankingTab = (rankType: Ranking, tabTxt: string): RankTabConfig => ({
  viewType: Page.RANK,
  rankType,
  tabTxt,
  rankTypeTxt: '伤害',
  decorateValueFunc: (value) => NumberFormatUtils.formatNumStyle1(value),
});

const damageRewardTab = (getRewardList: RankTabConfig['getRewardList']): RankTabConfig => ({
  viewType: Page.SHOW_REWARD,
  tabTxt: '奖励详情',
  titleStr: '奖励详情',
  titleBar: { title_01: '伤害', title_02: '奖励' },
  getRewardList,
});

const rankRewardTab = (rankType: Ranking, tabTxt: string, titleStr: string): RankTabConfig => ({
  viewType: Page.REWARD,
  rankType,
  tabTxt,
  titleStr,
});

addRankingTabs('TrialBossRank', [damageRankingTab(Ranking.RankingTypeTrialBossHurt, '今日伤害')]);
// The arrow function puts off reading the module until the tab asks for its rewards, so
// registration creates no module.
addRankingTabs('TrialBossReward', [damageRewardTab(() => TrialBossModule.Ins.getShowRewardList())]);
// Each server boss ranking type appears twice: once for the damage list and once for its rewards.
addRankingTabs('ServerBossRank', [
  damageRankingTab(Ranking.RankingTypePlayerServerBossHurt, '个人伤害'),
  damageRankingTab(Ranking.RankingTypeGuildServerBossHurt, '联盟伤害 '),
  rankRewardTab(Ranking.RankingTypePlayerServerBossHurt, '个人奖励', '个人结算'),
  rankRewardTab(Ranking.RankingTypeGuildServerBossHurt, '联盟奖励', '联盟结算'),
]);
addRankingTabs('ServerBossReward', [damageRewardTab(() => ServerBossModule.Ins.getShowRewardList())]);
