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
/** Line and column at the end of a line of a stack. */
const CODE_POSITION = /:\d+:\d+\)?$/;

type Report = Record<string, string | number>;

/** Range of reports about first times. Each player sends them only once. */
export const ReportLimit = { FirstTimesBegin: ReportType.Challenge1_1, FirstTimesEnd: ReportType.FirstGashaponSucc };

/** Sends progress and error reports. A failed report is ignored. */
export class Reports {
  /** First times that the player has already reported; undefined until they are needed. */
  private recorded: Set<number> | undefined;
  private readonly errors = new Set<string>();
  /** Queued progress reports. They are sent one at a time, so that they never delay the game's own files. */
  private readonly waiting: Report[] = [];

  nodeRecord(point: ReportType, extra: string | number = ''): void {
    if (point >= ReportLimit.FirstTimesBegin && point <= ReportLimit.FirstTimesEnd && !this.isFirstTime(point)) return;
    const playerId = AgentMgr.Ins.loginR?.role?.playerId;
    const isPlayerKnown = point >= ReportType.RequireConnectGameServer && playerId !== undefined;
    const report = { point, name: ReportType[point], extra, ...(isPlayerKnown && { playerId }) };
    SDKMgr.Ins.sdk.gameReport(report);
    if (SDKMgr.Ins.isOn(PerformType.StopHomeReport)) return;
    this.waiting.push(report);
    if (this.waiting.length === 1) this.sendPoint();
  }

  /** Each kind of error is reported once. */
  reportError(title: string, text: string, kind = `${title}\n${text}`): void {
    if (this.errors.has(kind)) return;
    this.errors.add(kind);
    this.send('error_report', { title, text: text.slice(0, MAX_TEXT_LENGTH) });
  }

  /** The position in the code identifies the kind of error, because messages may name something else each time. */
  reportThrown(message: string, stack: string): void {
    this.reportError(
      message,
      stack,
      stack.split('\n').find((line) => CODE_POSITION.test(line)),
    );
  }

  clear(): void {
    this.recorded = undefined;
  }

  private isFirstTime(point: ReportType): boolean {
    this.recorded ??= new Set(UserCacheMgr.Ins.getData<number[]>(CACHE_KEY));
    if (this.recorded.has(point)) return false;
    this.recorded.add(point);
    UserCacheMgr.Ins.saveData(CACHE_KEY, [...this.recorded]);
    return true;
  }

  private sendPoint(): void {
    this.send('home_report', this.waiting[0], () => {
      this.waiting.shift();
      if (this.waiting.length > 0) this.sendPoint();
    });
  }

  private send(action: string, report: Report, done = () => {}): void {
    const { osCode, platform } = AgentMgr.Ins;
    GameHttp.get(HostType.Center, toParams({ action, os_code: osCode, platform, ...report }), done);
  }
}
