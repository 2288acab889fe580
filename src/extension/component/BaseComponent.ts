import { Component } from '#engine/scene/Component';
import { withLogging } from '../event/BaseLog';
import { withCleanup } from '../event/withCleanup';

/** Base of the components that layouts use. Their subscriptions and timers end when they are disabled. */
export abstract class BaseComponent extends withLogging(withCleanup(Component)) {
  protected override detach(): void {
    this.cleanUp();
  }
}
