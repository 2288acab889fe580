import { ClassUtils } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { SafeIterationSet } from '../base/SafeIterationSet';
import type { Component } from './Component';
import type { Node } from './Node';

type Phase = 'update' | 'lateUpdate';

/** Calls components in each frame, and removes destroyed nodes and components at its end. */
class ComponentScheduler {
  readonly unstartedComponents: Component[] = [];
  readonly updaters = new SafeIterationSet<Component>();
  readonly lateUpdaters = new SafeIterationSet<Component>();
  private readonly destroyed: (Node | Component)[] = [];
  private readonly failedComponents = new WeakSet<Component>();

  update(dt: number): void {
    const { unstartedComponents } = this;
    for (let i = 0; i < unstartedComponents.length; i++) unstartedComponents[i]._start();
    unstartedComponents.length = 0;
    this.updaters.visitAll(this.callUpdate, dt);
  }

  /**
   * Calls `lateUpdate` of all components, including those that are enabled during this call. Otherwise a reused list
   * row would show its old content for one frame.
   */
  lateUpdate(dt: number): void {
    this.lateUpdaters.visitAll(this.callLateUpdate, dt, true);
  }

  scheduleDestroy(target: Node | Component): void {
    this.destroyed.push(target);
  }

  /** Removes everything that was destroyed, including whatever is destroyed during the removal. */
  destroyScheduled(): void {
    const { destroyed } = this;
    for (let i = 0; i < destroyed.length; i++) destroyed[i]._destroyNow();
    destroyed.length = 0;
  }

  private readonly callUpdate = (component: Component, dt: number) => this.call(component, 'update', dt);
  private readonly callLateUpdate = (component: Component, dt: number) => this.call(component, 'lateUpdate', dt);

  private call(component: Component, phase: Phase, dt: number): void {
    try {
      component[phase]!(dt);
    } catch (error) {
      if (this.failedComponents.has(component)) return;
      this.failedComponents.add(component);
      const description = `${ClassUtils.getClassName(component)}.${phase} on node "${component.node.name}"`;
      Log.error(`${description} failed (later failures of it are not logged):`, error);
    }
  }
}

export const componentScheduler = new ComponentScheduler();
