import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { TimerManager } from '#core/time/TimerManager';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { timeLeftText } from '../common/page/timeLeftText';

interface NextRound {
  readonly rewards: readonly EntityTriple[];
  /** Start of the next round, in epoch seconds. */
  readonly startDt: number;
}

/** Rewards of the next round of an activity. */
@RefClass
export class ActRewardPreview extends BasePanel<NextRound> {
  override readonly skinName = 'activity/prefabs/views/ActRewardPreview';
  private startDt = 0;

  override addEvents(): void {
    this.runEvery(1, this.countDown);
  }

  override updateView({ rewards, startDt }: NextRound): void {
    this.startDt = startDt;
    this.component('rewards', ScrollerListComponent).dataProvider = rewards.map(toRecord);
    this.countDown();
  }

  private countDown(): void {
    this.label('countdownLb').string = timeLeftText(this.startDt - TimerManager.Ins.getServerTime());
  }
}
