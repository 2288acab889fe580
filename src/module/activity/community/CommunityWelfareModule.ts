import { isMarkedToday, markToday } from '#core/cache/dayMarks';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { CMD_RESULT } from '#define/Client';
import { dayOf } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import {
  COMMUNITY_ACTIVITIES,
  type CommunityCode,
  communityActivityOf,
  getOfficialStreamStart,
  STREAM_DURATION,
} from '#rules/activities/community';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';
import { ClubButton } from './ClubButton';

export enum CommunityWelfareModuleEventType {
  /** The official stream has begun or ended, or the player has booked it. */
  StreamUpdate,
}

/** Seconds until a failed report is sent to the server again. */
const RETRY_DELAY = 10;
/** Key under which the device stores the official stream that the player has booked. */
const BOOKED_STREAM_KEY = 'LiveSteamBooked';
/** Key under which the device stores the day on which the player last saw the announcement. */
const SEEN_DAY_KEY = 'LiveSteamSeen';

const now = (): number => TimerManager.Ins.getServerTime();

/**
 * Reports the player's actions in the host platform's community to the server, and calculates when official streams
 * take place.
 */
@MVCRegister
@RefClass
export class CommunityWelfareModule extends BaseModule<Events<CommunityWelfareModuleEventType>> {
  static get Ins(): CommunityWelfareModule {
    return singleton(CommunityWelfareModule);
  }

  readonly clubButton = new ClubButton();
  /** Activities with a pending report. */
  private readonly pendingReports = new Set<CommunityCode>();

  override onEnterGame(): void {
    this.pendingReports.clear();
    this.listen(ActivityModule.Ins, ActivityModuleEventType.CLUB_TOTALS_UPDATE, this.reportAllTotals);
    this.listen(ActivityModule.Ins, ActivityModuleEventType.INFOS_UPDATE, this.reportAllTotals);
    this.scheduleStreamUpdate();
  }

  override onUpdateData(): void {
    this._updateData();
  }

  /** Asks the host platform to start a live stream of the game. */
  startGameLive(): void {
    SDKMgr.Ins.sdk.cmd({ type: 'startGameLive' }, (answer) => {
      if ((answer as { result?: unknown } | undefined)?.result === CMD_RESULT.Fail)
        PopMgr.Ins.show('暂时无法开播，请稍后再试');
    });
  }

  /** Start of the running official stream, or of the next one, in epoch seconds. */
  get nextStreamStart(): number {
    return getOfficialStreamStart(now());
  }

  get isStreaming(): boolean {
    return now() >= this.nextStreamStart;
  }

  get isStreamBooked(): boolean {
    return UserCacheMgr.Ins.getData<number>(BOOKED_STREAM_KEY) === this.nextStreamStart;
  }

  /** Books the next official stream, so that the player is notified when it begins. */
  bookStream(): void {
    UserCacheMgr.Ins.saveBaseTypeData(BOOKED_STREAM_KEY, this.nextStreamStart);
    this.dispatchEvent(CommunityWelfareModuleEventType.StreamUpdate);
  }

  /** Whether there is an official stream today whose announcement the player hasn't seen yet. */
  hasNewStreamToday(): boolean {
    return dayOf(this.nextStreamStart) === dayOf(now()) && !isMarkedToday(SEEN_DAY_KEY);
  }

  markStreamSeen(): void {
    markToday(SEEN_DAY_KEY);
    NoticeMgr.Ins.updateNotice(NoticeType.LIVE_STEAM_ONCE);
  }

  private _updateData(): void {
    NoticeMgr.Ins.updateNotice(NoticeType.LIVE_STEAM_ONCE);
    this.dispatchEvent(CommunityWelfareModuleEventType.StreamUpdate);
  }

  private scheduleStreamUpdate(): void {
    const nextChange = this.nextStreamStart + (this.isStreaming ? STREAM_DURATION : 0);
    this.runAtServerTime(nextChange, () => {
      if (this.isStreaming && this.isStreamBooked) PopMgr.Ins.show('官方直播开始啦，快去视频号看看！');
      this.dispatchEvent(CommunityWelfareModuleEventType.StreamUpdate);
      this.scheduleStreamUpdate();
    });
  }

  private reportAllTotals(): void {
    for (const code of COMMUNITY_ACTIVITIES) this.reportTotals(code);
  }

  /**
   * Sends the unreported totals of an activity to the server. Only one report is pending at a time; later totals follow
   * when it has ended.
   */
  private reportTotals(code: CommunityCode): void {
    const { unreportedClubTotals } = ActivityModule.Ins;
    const totals = [...unreportedClubTotals].filter(([taskType]) => communityActivityOf(taskType) === code);
    if (!totals.length || this.pendingReports.has(code) || !ActivityModule.Ins.isOpen(code)) return;
    this.pendingReports.add(code);
    for (const [taskType] of totals) unreportedClubTotals.delete(taskType);
    ActivityModule.Ins.doCommonOperation({ code, jsonArgs: JSON.stringify({ totals }) }, (failure) => {
      this.pendingReports.delete(code);
      // Doesn't repeat a refused report, because it would be refused again. The next report contains the same or larger
      // totals.
      if (!failure || failure === RequestFailure.Refused) {
        this.reportTotals(code);
        return;
      }
      for (const [taskType, total] of totals)
        unreportedClubTotals.set(taskType, Math.max(total, unreportedClubTotals.get(taskType) ?? 0));
      this.runLater(RETRY_DELAY, () => this.reportTotals(code));
    });
  }
}
