import { Listener } from '../event/Listener';
import type { Events } from '../event/withEvents';

export enum LoadPriorityType {
  /** Starts the load at once. Used for assets that the player is waiting for, or that are already loaded. */
  View,
  /** Waits if the maximum number of loads is already running. */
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

/** Runs a limited number of loads at a time. */
export class ResourceLoader extends Listener<Events<LoaderEventType, { [LoaderEventType.Complete]: [id: number] }>> {
  maxRequestCountSimultaneously = 16;
  private readonly waitingRequests: LoadRequest[] = [];
  private readonly runningIds = new Set<number>();

  add(request: LoadRequest): void {
    if (request.priority === LoadPriorityType.View) {
      void request.run();
    } else {
      this.waitingRequests.push(request);
      this.startWaitingRequests();
    }
  }

  /** Cancels a request. A load that is already running continues, but no longer counts towards the limit. */
  cancel(id: number): void {
    const index = this.waitingRequests.findIndex((request) => request.id === id);
    if (index >= 0) this.waitingRequests.splice(index, 1);
    else if (this.runningIds.delete(id)) this.startWaitingRequests();
  }

  private startWaitingRequests(): void {
    while (this.runningIds.size < this.maxRequestCountSimultaneously) {
      const request = this.waitingRequests.shift();
      if (!request) return;
      this.runningIds.add(request.id);
      void request.run().finally(() => {
        this.runningIds.delete(request.id);
        this.dispatchEvent(LoaderEventType.Complete, request.id);
        this.startWaitingRequests();
      });
    }
  }
}
