import { DoubleBufferedQueue } from '../base/DoubleBufferedQueue';
import { Log } from '../base/Log';
import { SafeIterationSet } from '../base/SafeIterationSet';
import { engine } from '../frame/Engine';
import type { Sizer } from '../scene/BaseNode';
import type { Component } from '../scene/Component';

/** A component that positions or resizes nodes depending on other nodes. */
export interface Arranging extends Component {
  /** Updates the nodes. Returns whether anything has changed. */
  arrange(): boolean;
}

/** A component that adjusts its position once everything else has been arranged. */
export interface ArrangementListener extends Component {
  onArranged(): void;
}

/**
 * Maximum number of passes in a frame. Nested containers need one for each level; more means that nodes resize each
 * other endlessly.
 */
const maxPasses = 24;

/** Computes sizes and positions once per frame, before drawing and before the next frame's callbacks. */
class Arranger {
  private readonly members = new SafeIterationSet<Arranging>();
  private readonly texts = new DoubleBufferedQueue<Sizer & Component>();
  private readonly resting = new DoubleBufferedQueue<ArrangementListener>();
  private readonly changed = new Set<Component>();
  private readonly reported = new WeakSet<Component>();

  add(component: Arranging): void {
    this.members.add(component);
  }

  remove(component: Arranging): void {
    this.members.remove(component);
  }

  /** Requests that a text is measured within this frame. */
  measure(text: Sizer & Component): void {
    this.texts.add(text);
  }

  /** Requests a call of `onArranged` within this frame, once all sizes are known. */
  rest(component: ArrangementListener): void {
    this.resting.add(component);
  }

  settle(): void {
    for (let pass = 0; pass < maxPasses; pass++) {
      this.changed.clear();
      this.texts.run(measure);
      this.members.visitAll(this.visit, undefined);
      if (this.changed.size > 0 || this.texts.size > 0) continue;
      if (this.resting.size === 0) return;
      this.resting.run(notifyArranged);
    }
    this.giveUp();
  }

  private readonly visit = (component: Arranging): void => {
    if (component.arrange()) this.changed.add(component);
  };

  /** Stops arranging components that change each other endlessly, until they are enabled again. */
  private giveUp(): void {
    for (const component of this.changed) this.members.remove(component as Arranging);
    this.texts.run((text) => this.changed.add(text));
    const culprits = [...this.changed].filter((component) => !this.reported.has(component));
    if (culprits.length === 0) return;
    for (const component of culprits) this.reported.add(component);
    const names = new Set(culprits.map((component) => `"${component.node.name}"`));
    Log.warn(`These nodes resize each other endlessly: ${[...names].join(', ')}`);
  }
}

const measure = (text: Sizer): void => text.measure();
const notifyArranged = (component: ArrangementListener): void => component.onArranged();

export const arranger = new Arranger();

engine.after.push(() => arranger.settle());
