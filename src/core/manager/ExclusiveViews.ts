import type { ConcreteClass } from '#engine/base/ClassUtils';
import type { Dictionary } from '#extension/collection/Dictionary';
import type { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { type ViewCache, type ViewName, viewNameOf } from '#extension/view/ViewCache';

export enum ExclusiveGroup {
  NotConflit,
  /** Pop-ups that may all be requested right after login. */
  Group1,
}

export interface OpenRequest {
  type: ConcreteClass<View> | string;
  layer: UILayerType;
  data: unknown;
}

interface ExclusiveView {
  group: ExclusiveGroup;
  order: number;
}

/** Delays views while another view of their group is open or loading. */
export class ExclusiveViews {
  private readonly views = new Map<string, ExclusiveView>();
  private queue: OpenRequest[] = [];

  add(group: ExclusiveGroup, types: readonly ViewName[], order: number): void {
    if (group === ExclusiveGroup.NotConflit) return;
    for (const type of types) this.views.set(viewNameOf(type), { group, order });
  }

  remove(group: ExclusiveGroup, types: readonly ViewName[]): void {
    for (const type of types) {
      const name = viewNameOf(type);
      if (this.views.get(name)?.group === group) this.views.delete(name);
    }
  }

  mustWait(type: ViewName, open: Dictionary<string, ViewCache>): boolean {
    const name = viewNameOf(type);
    const group = this.views.get(name)?.group;
    if (!group || open.contains(name)) return false;
    for (const [other] of open) if (this.views.get(other)?.group === group) return true;
    return false;
  }

  /** Adds a request to open a view to the queue. It replaces an earlier request for the same view. */
  enqueue(request: OpenRequest): void {
    this.queue = this.queue.filter(({ type }) => viewNameOf(type) !== viewNameOf(request.type));
    this.queue.push(request);
  }

  /**
   * Takes the next request whose view can open now out of the queue. Returns this request in a list, which is empty if
   * all views have to wait.
   */
  takeNext(open: Dictionary<string, ViewCache>): OpenRequest[] {
    const readyRequests = this.queue
      .filter(({ type }) => !this.mustWait(type, open))
      .sort((a, b) => this.orderOf(a) - this.orderOf(b))
      .slice(0, 1);
    this.queue = this.queue.filter((request) => !readyRequests.includes(request));
    return readyRequests;
  }

  private orderOf({ type }: OpenRequest): number {
    return this.views.get(viewNameOf(type))?.order ?? 0;
  }
}
