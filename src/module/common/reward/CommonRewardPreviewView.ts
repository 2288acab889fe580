/*
 * Shows a preview of rewards: `updateView` wraps each reward in an entry, splits the entries into
 * rows and hands these to the scrolling list, while `show` plays the title effect once.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { RewardList } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { GameSpine } from '#extension/component/GameSpine';
import './CommonRewardBaseItem';
import { splitIntoRows } from './RewardRow';

export interface RewardPreview {
  readonly entityList: RewardList;
  readonly tip?: string;
}

/** Lists the rewards that can be won. */
@RefClass
export class CommonRewardPreviewView extends BasePanel<RewardPreview> {
  override readonly skinName = 'resources/prefabs/view/entites/common_reward_preview_view';

  override updateView({ entityList, tip = '' }: RewardPreview): void {
    // A missing tip becomes an empty text, which also clears an earlier tip.
    this.label('tip_lb').string = tip;
    // Without a rate or a hidden flag, `CommonRewardBaseItem` treats an entry as visible and as a
    // single amount.
    const entries = entityList.entites.map((entityLoader) => ({ entityLoader }));
    this.component('rewards', ScrollerListComponent).dataProvider = splitIntoRows(entries);
  }

  override show(): void {
    this.component('title_effect', GameSpine).play('ui_jiangliyulan_1_01', false, true);
  }
}
