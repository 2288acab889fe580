import { Component } from '#engine/scene/Component';
import { withLogging } from '../event/BaseLog';
import { withCleanup } from '../event/withCleanup';

/** Base class of the components that layouts use. Disabling a component ends its subscriptions and timers. */
export abstract class BaseComponent extends withLogging(withCleanup(Component)) {
  protected override detach(): void {
    this.cleanUp();
  }
}
