import { Log } from '#engine/base/Log';

export class LogMgr {
  static log(...values: unknown[]): void {
    Log.debug(...values);
  }

  /** With several values, the first names the place that warns. */
  static logWarning(...values: unknown[]): void {
    Log.warn(...values);
  }

  static logError(...values: unknown[]): void {
    Log.error(...values);
  }
}
