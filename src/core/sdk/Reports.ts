import { PerformType } from '#define/PerformType';
import { toParams } from '#extension/http/HttpMgr';
import { AgentMgr } from '../agent/AgentMgr';
import { GameHttp } from '../agent/GameHttp';
import { HostType } from '../agent/HostType';
import { UserCacheMgr } from '../cache/UserCacheMgr';
import { ReportType } from './ReportType';
import { SDKMgr } from './SDKMgr';

const CACHE_KEY = 'NodeRecordCacheStr';
/** Reports travel in an address, which must not grow too long. */
const LONGEST_TEXT = 1000;
/** Line and column, at the end of a line of a stack. */
const CODE_PLACE = /:\d+:\d+\)?$/;

type Report = Record<string, string | number>;

/** From the first to the last of these, a point tells of a first time: each player reports it once. */
export const ReportLimit = { FirstTimesBegin: ReportType.Challenge1_1, FirstTimesEnd: ReportType.FirstGashaponSucc };

/** Sends points and errors. What becomes of a report is nobody's concern, so a failed one is not reported either. */
export class Reports {
  /** The first times that the player has reported; nothing before they are asked for. */
  private recorded: Set<number> | undefined;
  private readonly errors = new Set<string>();
  /** Points travel one after another, so that they never keep the game's own files waiting. */
  private readonly waiting: Report[] = [];

  nodeRecord(point: ReportType, extra: string | number = ''): void {
    if (point >= ReportLimit.FirstTimesBegin && point <= ReportLimit.FirstTimesEnd && !this.isFirstTime(point)) return;
    const playerId = AgentMgr.Ins.loginR?.role?.playerId;
    const isKnown = point >= ReportType.RequireConnectGameServer && playerId !== undefined;
    const report = { point, name: ReportType[point], extra, ...(isKnown && { playerId }) };
    SDKMgr.Ins.sdk.gameReport(report);
    if (SDKMgr.Ins.isOn(PerformType.StopHomeReport)) return;
    this.waiting.push(report);
    if (this.waiting.length === 1) this.sendPoint();
  }

  /** Each kind of error is reported once. */
  reportError(title: string, text: string, kind = `${title}\n${text}`): void {
    if (this.errors.has(kind)) return;
    this.errors.add(kind);
    this.send('error_report', { title, text: text.slice(0, LONGEST_TEXT) });
  }

  /** The place in the code tells the kind: messages may name something else each time. */
  reportThrown(message: string, stack: string): void {
    this.reportError(
      message,
      stack,
      stack.split('\n').find((line) => CODE_PLACE.test(line)),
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
