import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { RankTabConfig } from './RankConfig';

/**
 * Page with rewards for reaching a value, such as an amount of damage. A sleeping pup dreams of the rewards in the last
 * row.
 */
@RefClass
export class CommonRankShowRewardView extends BaseView<RankTabConfig> {
  override readonly skinName = 'rank/prefabs/view/commonRankShowRewardView';

  override updateView({ titleStr = '', titleBar, getRewardList }: RankTabConfig): void {
    const rows = getRewardList?.() ?? [];
    this.label('top_title_lb').string = titleStr;
    this.label('title_01').string = titleBar?.title_01 ?? '';
    this.label('title_02').string = titleBar?.title_02 ?? '';
    this.component('content', ScrollerListComponent).dataProvider = [...rows];
    this.component('best', ListView).dataProvider = [...(rows.at(-1)?.rewards ?? [])];
  }
}
