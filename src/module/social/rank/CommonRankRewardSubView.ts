import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { RankTabConfig } from './RankConfig';
import { RankingPage } from './RankingPage';
import type { RankList } from './RankModule';
import { getRewardTierAt, getRewardTierRows } from './rewardTiers';

/**
 * Last rank that is shown as an exact number. For later ranks, the page shows a text such as "beyond 200". The number
 * in this text is the last rank of the previous reward tier.
 */
const MAX_EXACT_RANK = 200;

/** Page with the rewards for each rank. A sleeping pup dreams of the rewards for the player's own rank. */
@RefClass
export class CommonRankRewardSubView extends RankingPage {
  override skinName = 'rank/prefabs/view/commonRankRewardSubView';
  /** Number of rewards from which the player's own rewards are shown in smaller cells. */
  protected readonly minRewardsForSmallCells: number = 4;
  private shownRanking: number | undefined;

  protected override showRanking(tab: RankTabConfig, list: RankList | undefined): void {
    const { rankType, titleStr = '--' } = tab;
    this.label('top_title_lb').string = titleStr;
    if (rankType !== this.shownRanking)
      this.component('content', ScrollerListComponent).dataProvider = getRewardTierRows(rankType);
    this.shownRanking = rankType;
    const rank = list?.selfRank?.rank ?? 0;
    const tier = getRewardTierAt(rankType, rank);
    this.label('lb_selfRank').string = list ? this.rankText(rank, tier?.rankUpper) : '';
    this.node('no_reward').active = list !== undefined && !tier;
    this.showOwnRewards(tier?.rewards ?? []);
  }

  override onClose(): void {
    super.onClose();
    this.shownRanking = undefined;
  }

  protected rankText(rank: number, tierStart: number | undefined): string {
    if (rank <= 0) return '未上榜';
    return tierStart !== undefined && rank > MAX_EXACT_RANK ? `${tierStart - 1}以外` : String(rank);
  }

  private showOwnRewards(rewards: readonly EntityRecord[]): void {
    const hasManyRewards = rewards.length >= this.minRewardsForSmallCells;
    for (const [name, isShown] of [
      ['gp_selfRewards_01', hasManyRewards],
      ['gp_selfRewards_02', !hasManyRewards],
    ] as const) {
      const row = this.component(name, ListView);
      row.node.opacity = isShown ? 255 : 0;
      row.dataProvider = isShown ? [...rewards] : [];
    }
  }
}
