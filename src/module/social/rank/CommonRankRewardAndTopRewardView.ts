import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { CommonRankRewardSubView } from './CommonRankRewardSubView';
import type { RankTabConfig } from './RankConfig';
import type { RankList } from './RankModule';

/** The same for a ranking whose every challenge pays, too: the first row of `getRewardList` says what. */
@RefClass
export class CommonRankRewardAndTopRewardView extends CommonRankRewardSubView {
  override skinName = 'rank/prefabs/view/commonRankRewardAndTopRewardView';
  protected override readonly many = 3;

  protected override draw(tab: RankTabConfig, list: RankList | undefined): void {
    super.draw(tab, list);
    this.component('top_reward_list', ListView).dataProvider = [...(tab.getRewardList?.()[0]?.rewards ?? [])];
  }

  protected override rankText(rank: number): string {
    return String(rank);
  }
}
