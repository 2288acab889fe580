import { Log } from '#engine/base/Log';

export class LogMgr {
  static log(...values: unknown[]): void {
    Log.debug(...values);
  }

  /** If there are several values, the first one names the source of the warning. */
  static logWarning(...values: unknown[]): void {
    Log.warn(...values);
  }

  static logError(...values: unknown[]): void {
    Log.error(...values);
  }
}
