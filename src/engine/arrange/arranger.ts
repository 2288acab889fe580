import { DoubleBufferedQueue } from '../base/DoubleBufferedQueue';
import { Log } from '../base/Log';
import { SafeIterationSet } from '../base/SafeIterationSet';
import { engine } from '../frame/Engine';
import type { Sizer } from '../scene/BaseNode';
import type { Component } from '../scene/Component';

/** A component that positions or resizes nodes depending on other nodes. */
export interface ArrangingComponent extends Component {
  /** Updates the nodes. Returns whether anything has changed. */
  arrange(): boolean;
}

/** A component that is notified once all nodes have their final size. */
export interface ArrangementListener extends Component {
  onArranged(): void;
}

/**
 * Maximum number of layout passes in a frame. Each level of nested containers needs one pass. More passes are needed
 * only if nodes resize each other endlessly.
 */
const MAX_PASSES = 24;

/** Computes sizes and positions once per frame, before drawing and before the next frame's callbacks. */
class Arranger {
  private readonly components = new SafeIterationSet<ArrangingComponent>();
  private readonly unmeasuredTexts = new DoubleBufferedQueue<Sizer & Component>();
  private readonly pendingListeners = new DoubleBufferedQueue<ArrangementListener>();
  private readonly changed = new Set<Component>();
  private readonly loggedComponents = new WeakSet<Component>();

  add(component: ArrangingComponent): void {
    this.components.add(component);
  }

  remove(component: ArrangingComponent): void {
    this.components.remove(component);
  }

  /** Requests that a text is measured within this frame. */
  requestMeasure(text: Sizer & Component): void {
    this.unmeasuredTexts.add(text);
  }

  /** Requests a call of `onArranged` within this frame, once all sizes are known. */
  requestOnArranged(component: ArrangementListener): void {
    this.pendingListeners.add(component);
  }

  arrangeAll(): void {
    for (let pass = 0; pass < MAX_PASSES; pass++) {
      this.changed.clear();
      this.unmeasuredTexts.run(measure);
      this.components.visitAll(this.arrangeComponent, undefined);
      if (this.changed.size > 0 || this.unmeasuredTexts.size > 0) continue;
      if (this.pendingListeners.size === 0) return;
      this.pendingListeners.run(notifyArranged);
    }
    this.stopEndlessChanges();
  }

  private readonly arrangeComponent = (component: ArrangingComponent): void => {
    if (component.arrange()) this.changed.add(component);
  };

  /**
   * Stops arranging components that change each other endlessly. A component is arranged again after it has been
   * disabled and enabled.
   */
  private stopEndlessChanges(): void {
    for (const component of this.changed) this.components.remove(component as ArrangingComponent);
    this.unmeasuredTexts.run((text) => this.changed.add(text));
    const unloggedComponents = [...this.changed].filter((component) => !this.loggedComponents.has(component));
    if (unloggedComponents.length === 0) return;
    for (const component of unloggedComponents) this.loggedComponents.add(component);
    const names = new Set(unloggedComponents.map((component) => `"${component.node.name}"`));
    Log.warn(`These nodes resize each other endlessly: ${[...names].join(', ')}`);
  }
}

const measure = (text: Sizer): void => text.measure();
const notifyArranged = (component: ArrangementListener): void => component.onArranged();

export const arranger = new Arranger();

engine.afterUpdate.push(() => arranger.arrangeAll());
