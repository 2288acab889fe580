import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { BaseComponent } from '#extension/component/BaseComponent';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { LiveNews, LiveRecord } from '#rules/activities/liveStream';
import { PlayerModule } from '../../player/PlayerModule';
import { ActivityProxy } from '../common/ActivityProxy';
import '../groupBuying/ActView342PlayerHeadComponent';
import type { LiveRoom } from './LiveRoom';
import type { LiveStreamLayout } from './LiveStreamLayout';
import { LiveStreamRecordBubbleMgr } from './LiveStreamRecordBubbleMgr';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveStreamNews: LiveStreamNews;
  }
}

/** Seconds from one question to the next. */
const PACE = 8;

/** Tells what the others buy and send, as long as anybody sees it. */
@RefClass
export class LiveStreamNews extends BaseComponent {
  room: LiveRoom | null = null;
  playerHeadList: LiveStreamLayout | null = null;
  /** What was before that has been told. */
  private told = 0;
  private hasHeads = false;

  override onEnable(): void {
    this.hasHeads = false;
    this.nextFrame(this.ask);
    this.every(PACE, this.ask);
    this.addCleanup(() => LiveStreamRecordBubbleMgr.Ins.clear());
  }

  /** What the player sends plays at once. A gift of the others never cuts one short. */
  tell(record: LiveRecord, isOwn = true): void {
    LiveStreamRecordBubbleMgr.Ins.show([record]);
    if (record.gift && (isOwn || !this.room!.hasGift)) this.room!.playGift(record.gift);
  }

  private ask(): void {
    const take = ({ info }: { info?: string }) => {
      const news = Json.parse<LiveNews>(info);
      if (news && this.enabledInHierarchy) this.showNews(news);
    };
    ActivityProxy.Ins.GetCommonDetailInfoRequest({ code: Code.LiveRefreshShop }, [take]);
  }

  /** Each comes as long after the others as it has happened. */
  private showNews({ now, records, baseInfos }: LiveNews): void {
    const since = Math.max(this.told, now - PACE);
    const { playerId } = PlayerModule.Ins.playerInfo ?? {};
    for (const record of records) {
      if (record.time >= since && record.player !== playerId)
        this.later(record.time - since, () => this.tell(record, false));
    }
    this.told = now;
    if (!this.hasHeads) this.showHeadInfo(baseInfos);
  }

  /** They go round by themselves: whoever comes later is there next time. */
  private showHeadInfo(baseInfos: LiveNews['baseInfos']): void {
    this.hasHeads = true;
    this.playerHeadList!.dataProvider = baseInfos.map((baseInfo) => ({ baseInfo }));
  }
}
