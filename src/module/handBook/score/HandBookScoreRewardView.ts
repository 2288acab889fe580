/*
 * Shows the current score and one row per reward of the table, built anew from the handbook's
 * state on each update. Rows receive the score and their claimed state with their data, so they
 * need not ask the module themselves.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { HeroStarHandbookLO } from '#config/tables/hero';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { HeroModule } from '../../hero/HeroModule';
import type { ScoreReward } from './HandBookScoreRewardViewItem';
import './HandBookScoreRewardViewItem';

/** Lists all rewards for the handbook's score. */
@RefClass
export class HandBookScoreRewardView extends BasePanel {
  override readonly skinName = 'handBook/prefabs/handBookScoreRewardView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_sure', this.close);
  }

  override updateView(): void {
    const { score, lastRewardId } = HeroModule.Ins.handbook;
    // Rewards are claimed in the order of their ids, so one number tells the state of all: with
    // lastRewardId 2, rows 1 and 2 are claimed.
    const entries = Array.from(
      HeroStarHandbookLO.store.getValues(),
      (row): ScoreReward => ({ row, score, isClaimed: row.id <= lastRewardId }),
    );
    const list = this.component('rewards', ScrollerListComponent);
    this.label('lb_score').string = `${score}`;
    // Has to precede the scrolling, which refers to the new entries. If nothing is claimed yet, 0
    // - 1 is raised to 0.
    list.dataProvider = entries;
    // Scrolls to the next reward, with the last claimed one above it.
    list.scrollToIndex(Math.max(0, entries.findIndex(({ isClaimed }) => !isClaimed) - 1));
  }
}
