import { Listener } from '../event/Listener';
import type { Events } from '../event/withEvents';

export enum LoadPriorityType {
  /** Starts at once: a player waits for it, or it is there already. */
  View,
  /** Waits for a free place. */
  Other,
}

export enum LoaderEventType {
  Complete,
}

export interface LoadRequest {
  id: number;
  priority: LoadPriorityType;
  run: () => Promise<void>;
}

/** Keeps so many loads on their way at a time. */
export class ResourceLoader extends Listener<Events<LoaderEventType, { [LoaderEventType.Complete]: [id: number] }>> {
  maxRequestCountSimultaneously = 16;
  private readonly waiting: LoadRequest[] = [];
  private readonly running = new Set<number>();

  add(request: LoadRequest): void {
    if (request.priority === LoadPriorityType.View) {
      void request.run();
    } else {
      this.waiting.push(request);
      this.fill();
    }
  }

  /** Takes back a request. One that is on its way goes on, but gives its place to another. */
  drop(id: number): void {
    const at = this.waiting.findIndex((request) => request.id === id);
    if (at >= 0) this.waiting.splice(at, 1);
    else if (this.running.delete(id)) this.fill();
  }

  private fill(): void {
    while (this.running.size < this.maxRequestCountSimultaneously) {
      const request = this.waiting.shift();
      if (!request) return;
      this.running.add(request.id);
      void request.run().finally(() => {
        this.running.delete(request.id);
        this.dispatchEvent(LoaderEventType.Complete, request.id);
        this.fill();
      });
    }
  }
}
