import { LogMgr } from './LogMgr';

export class BaseLog {
  log(...values: unknown[]): void {
    LogMgr.log(...values);
  }

  logWarning(...values: unknown[]): void {
    LogMgr.logWarning(...values);
  }

  logError(...values: unknown[]): void {
    LogMgr.logError(...values);
  }
}
