/*
 * Gives classes logging methods that forward to `LogMgr`, either mixed into a base class or
 * inherited from `BaseLog`.
 */
import { LogMgr } from './LogMgr';
import type { BaseClass } from './withEvents';

/** Adds methods that write to the log. */
export function withLogging<B extends BaseClass>(base: B) {
  // TypeScript requires `abstract` here because `BaseClass` also admits abstract bases.
  abstract class WithLogging extends base {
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
  return WithLogging;
}

export class BaseLog extends withLogging(Object) {}
