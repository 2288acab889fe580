import { Component } from '#engine/scene/Component';
import { withLogging } from '../event/BaseLog';
import { withCleanup } from '../event/withCleanup';

/** Base of the components that layouts place. What one listens to or schedules ends when it is switched off. */
export abstract class BaseComponent extends withLogging(withCleanup(Component)) {
  protected override detach(): void {
    this.cleanUp();
  }
}
