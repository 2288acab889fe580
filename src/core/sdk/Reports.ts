import { PerformType } from '#define/PerformType';
import { toParams } from '#extension/http/HttpMgr';
import { AgentMgr } from '../agent/AgentMgr';
import { GameHttp } from '../agent/GameHttp';
import { HostType } from '../agent/HostType';
import { UserCacheMgr } from '../cache/UserCacheMgr';
import { ReportType } from './ReportType';
import { SDKMgr } from './SDKMgr';

const CACHE_KEY = 'NodeRecordCacheStr';
/** Maximum length of an error text, because reports are sent as part of an address. */
const MAX_TEXT_LENGTH = 1000;
/** Matches the line and column numbers at the end of an entry in an error's stack. */
const CODE_POSITION_PATTERN = /:\d+:\d+\)?$/;

type Report = Record<string, string | number>;

/** First and last type of the reports that each player sends only once. */
export const ReportLimit = { FirstTimesBegin: ReportType.Challenge1_1, FirstTimesEnd: ReportType.FirstGashaponSucc };

/** Sends progress and error reports. A failed report is ignored. */
export class Reports {
  /** Once-only reports that the player has already sent. Undefined until they are read from the cache. */
  private reportedFirstTimes: Set<number> | undefined;
  private readonly reportedErrors = new Set<string>();
  /** Queued progress reports. They are sent one at a time, so that they never delay the game's own files. */
  private readonly queue: Report[] = [];

  nodeRecord(point: ReportType, extra: string | number = ''): void {
    if (point >= ReportLimit.FirstTimesBegin && point <= ReportLimit.FirstTimesEnd && !this.isFirstTime(point)) return;
    const playerId = AgentMgr.Ins.loginR?.role?.playerId;
    const isPlayerKnown = point >= ReportType.RequireConnectGameServer && playerId !== undefined;
    const report = { point, name: ReportType[point], extra, ...(isPlayerKnown && { playerId }) };
    SDKMgr.Ins.sdk.gameReport(report);
    if (SDKMgr.Ins.isSwitchOn(PerformType.StopHomeReport)) return;
    this.queue.push(report);
    if (this.queue.length === 1) this.sendNext();
  }

  /** Reports an error to the publisher, but each kind of error only once. */
  reportError(title: string, text: string, kind = `${title}\n${text}`): void {
    if (this.reportedErrors.has(kind)) return;
    this.reportedErrors.add(kind);
    this.send('error_report', { title, text: text.slice(0, MAX_TEXT_LENGTH) });
  }

  /**
   * Reports a thrown error. Its position in the code identifies the kind of error, because the message can be different
   * each time.
   */
  reportThrown(message: string, stack: string): void {
    this.reportError(
      message,
      stack,
      stack.split('\n').find((line) => CODE_POSITION_PATTERN.test(line)),
    );
  }

  clear(): void {
    this.reportedFirstTimes = undefined;
  }

  private isFirstTime(point: ReportType): boolean {
    this.reportedFirstTimes ??= new Set(UserCacheMgr.Ins.getData<number[]>(CACHE_KEY));
    if (this.reportedFirstTimes.has(point)) return false;
    this.reportedFirstTimes.add(point);
    UserCacheMgr.Ins.saveData(CACHE_KEY, [...this.reportedFirstTimes]);
    return true;
  }

  private sendNext(): void {
    this.send('home_report', this.queue[0], () => {
      this.queue.shift();
      if (this.queue.length > 0) this.sendNext();
    });
  }

  private send(action: string, report: Report, done = () => {}): void {
    const { osCode, platform } = AgentMgr.Ins;
    GameHttp.get(HostType.Center, toParams({ action, os_code: osCode, platform, ...report }), done);
  }
}
