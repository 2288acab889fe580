import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { countFoundTreasures } from '#rules/activities/jars';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './ActView340RewardPanelComponent';
import type { FoundTreasure } from './ActView340RewardPanelComponent';
import { UNLIMITED_COUNT } from './floors';

/** The treasures that were found in this run. */
@RefClass
export class ActView340RewardPanel extends ActivityBasePanel<Code.NanGuaDeng> {
  override readonly skinName = 'activity/prefabs/views/halloween/ActView340RewardPanel';
  override code = Code.NanGuaDeng;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    const { content, data } = this;
    if (!content || !data) return;
    const [low, mid, high] = content;
    const foundCounts = countFoundTreasures(data);
    this.component('list', ScrollerListComponent).dataProvider = [...low, ...mid, ...high]
      .filter(([, , max]) => max < UNLIMITED_COUNT)
      .map(([code, reward, max]): FoundTreasure => ({ entity: toRecord(reward), num: foundCounts[code] ?? 0, max }));
  }
}
