import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { CommonRankRewardSubView } from './CommonRankRewardSubView';
import type { RankTabConfig } from './RankConfig';
import type { RankList } from './RankModule';

/**
 * Page with the rewards for each rank and the rewards for a challenge. The first row of `getRewardList` contains the
 * rewards for a challenge.
 */
@RefClass
export class CommonRankRewardAndTopRewardView extends CommonRankRewardSubView {
  override readonly skinName = 'rank/prefabs/view/commonRankRewardAndTopRewardView';
  protected override readonly minRewardsForSmallCells = 3;

  protected override showRanking(tab: RankTabConfig, list: RankList | undefined): void {
    super.showRanking(tab, list);
    this.component('top_reward_list', ListView).dataProvider = [...(tab.getRewardList?.()[0]?.rewards ?? [])];
  }

  protected override rankText(rank: number): string {
    return String(rank);
  }
}
