import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityRecord } from '#config/schema/entities';
import { rankMapToImg } from '#define/Ranking';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RankRewardDataComponent: RankRewardDataComponent;
  }
}

/** Rewards for the ranks from `rankUpper` to `rankLower`. */
export interface RankRewardRow {
  /** Position in the list, from 0. */
  readonly index: number;
  readonly rewardInfo: {
    readonly rank: number;
    readonly rankUpper: number;
    readonly rankLower: number;
    readonly rewards: readonly EntityRecord[];
  };
}

/** Rank from which the end of a reward tier isn't shown. For example, a tier from 501 to 9999 is shown as "501-". */
const MIN_OPEN_ENDED_RANK = 9999;
/** Number of cells that fit side by side. */
const MAX_VISIBLE_REWARDS = 3;

const TOP_THREE_BACKGROUNDS = ['phb_img_mcdi1', 'phb_img_mcdi2', 'phb_img_mcdi3'];
export const rowBackground = (index: number): string =>
  ResPathUtils.getCommonTexturePath(`common/${TOP_THREE_BACKGROUNDS[index] ?? 'common_img_touxiangditu'}`);

/** Fills the list, and allows scrolling only if not all cells fit. */
export function showRewards(list: ScrollerListComponent, rewards: readonly EntityRecord[]): void {
  list.dataProvider = [...rewards];
  list.getComponent(ScrollView)!.enabled = rewards.length > MAX_VISIBLE_REWARDS;
}

@RefClass
export class RankRewardDataComponent extends ListItemRenderComponent<RankRewardRow> {
  img_bg() {
    return { source: rowBackground(this.data.index) };
  }

  lb_rank() {
    const { rankUpper, rankLower } = this.data.rewardInfo;
    if (rankLower <= 3) return { string: '' };
    if (rankLower <= rankUpper) return { string: String(rankUpper) };
    return { string: `${rankUpper}-${rankLower >= MIN_OPEN_ENDED_RANK ? '' : rankLower}` };
  }

  img_rank() {
    const { rank } = this.data.rewardInfo;
    return { source: rankMapToImg[rank] ?? '' };
  }

  override onUpdateComponentDone(): void {
    showRewards(this.node.find('rewards')!.getComponent(ScrollerListComponent)!, this.data.rewardInfo.rewards);
  }
}
