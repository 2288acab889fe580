import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { LevelBonus } from './CommonLevelMasterPanelItem';
import './CommonLevelMasterPanelItem';

export interface LevelBonusList {
  readonly title: string;
  readonly tip: string;
  readonly levels: readonly LevelBonus[];
}

/** Lists levels. Each level has a bonus that applies once all pieces of a set have reached the level. */
@RefClass
export class CommonLevelMasterPanel extends BasePanel<LevelBonusList> {
  override readonly skinName = 'resources/prefabs/view/common/commonLevelMasterPanel';

  override addEvents(): void {
    this.onTap('back_btn', this.close);
  }

  override updateView({ title, tip, levels }: LevelBonusList): void {
    this.label('lb_title').string = title;
    this.label('lb_tip').string = tip;
    const nextIndex = levels.findIndex(({ lockTip }) => lockTip !== undefined);
    const currentIndex = nextIndex < 0 ? levels.length - 1 : nextIndex;
    // The highest level is at the top of the list.
    const rows = levels.map((level, i) => ({ ...level, isCurrent: i === currentIndex })).reverse();
    const list = this.component('list_level', ScrollerListComponent);
    list.dataProvider = rows;
    list.scrollToIndex(Math.max(0, rows.length - 2 - currentIndex));
  }
}
