import { Component } from '#engine/scene/Component';
import { LogMgr } from '../event/LogMgr';
import { owning } from '../event/owning';

/** Base of the components that layouts place. What one listens to or schedules ends when it is switched off. */
export abstract class BaseComponent extends owning(Component) {
  log(...values: unknown[]): void {
    LogMgr.log(...values);
  }

  logWarning(...values: unknown[]): void {
    LogMgr.logWarning(...values);
  }

  logError(...values: unknown[]): void {
    LogMgr.logError(...values);
  }

  protected override detach(): void {
    this.endOwned();
  }
}
