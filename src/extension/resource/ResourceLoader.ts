import { Listener } from '../event/Listener';
import type { Events } from '../event/listening';

export enum LoadPriorityType {
  View,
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

/** Keeps so many loads on their way at a time; views go first. */
export class ResourceLoader extends Listener<Events<LoaderEventType, { [LoaderEventType.Complete]: [id: number] }>> {
  maxRequestCountSimultaneously = 16;
  private readonly waiting: LoadRequest[] = [];
  private readonly running = new Set<number>();

  add(request: LoadRequest): void {
    const later = this.waiting.findIndex((other) => other.priority > request.priority);
    this.waiting.splice(later < 0 ? this.waiting.length : later, 0, request);
    this.fill();
  }

  /** Takes back a request that has not started. */
  drop(id: number): void {
    const at = this.waiting.findIndex((request) => request.id === id);
    if (at >= 0) this.waiting.splice(at, 1);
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
