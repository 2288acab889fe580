import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Contribution } from '#rules/activities/race';
import './ActView23GuildRankComp';

/** Metres that each guild member has flown today. */
@RefClass
export class ActView23GuildRankView extends BasePanel<readonly Contribution[]> {
  override readonly skinName = 'activity/prefabs/views/ActView23GuildRankView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView(contributions: readonly Contribution[]): void {
    this.component('list', ScrollerListComponent).dataProvider = [...contributions];
  }
}
