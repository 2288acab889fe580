import { Component } from '#engine/scene/Component';
import { logging } from '../event/BaseLog';
import { owning } from '../event/owning';

/** Base of the components that layouts place. What one listens to or schedules ends when it is switched off. */
export abstract class BaseComponent extends logging(owning(Component)) {
  protected override detach(): void {
    this.endOwned();
  }
}
