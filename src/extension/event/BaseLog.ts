import { LogMgr } from './LogMgr';
import type { Base } from './withEvents';

/** Adds methods that write to the log. */
export function withLogging<B extends Base>(base: B) {
  abstract class Logging extends base {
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
  return Logging;
}

export class BaseLog extends withLogging(Object) {}
