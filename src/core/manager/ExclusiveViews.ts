import type { Concrete } from '#engine/base/ClassUtils';
import type { Dictionary } from '#extension/collection/Dictionary';
import type { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { nameOf, type ViewCache, type ViewName } from '#extension/view/ViewCache';

export enum ExclusiveGroup {
  NotConflit,
  /** Pop-ups that may all be requested right after login. */
  Group1,
}

export interface OpenRequest {
  type: Concrete<View> | string;
  layer: UILayerType;
  data: unknown;
}

interface ExclusiveView {
  group: ExclusiveGroup;
  order: number;
}

/** Delays views while another view of their group is open or loading. */
export class ExclusiveViews {
  private readonly members = new Map<string, ExclusiveView>();
  private waiting: OpenRequest[] = [];

  add(group: ExclusiveGroup, types: readonly ViewName[], order: number): void {
    if (group === ExclusiveGroup.NotConflit) return;
    for (const type of types) this.members.set(nameOf(type), { group, order });
  }

  remove(group: ExclusiveGroup, types: readonly ViewName[]): void {
    for (const type of types) {
      const name = nameOf(type);
      if (this.members.get(name)?.group === group) this.members.delete(name);
    }
  }

  mustWait(type: ViewName, open: Dictionary<string, ViewCache>): boolean {
    const name = nameOf(type);
    const group = this.members.get(name)?.group;
    if (!group || open.contains(name)) return false;
    for (const [other] of open) if (this.members.get(other)?.group === group) return true;
    return false;
  }

  /** Queues a view. If it is queued already, it only gets the newest data. */
  wait(request: OpenRequest): void {
    this.waiting = this.waiting.filter(({ type }) => nameOf(type) !== nameOf(request.type));
    this.waiting.push(request);
  }

  /** Removes and returns the queued request that can open now, if there is one. */
  next(open: Dictionary<string, ViewCache>): OpenRequest[] {
    const ready = this.waiting
      .filter(({ type }) => !this.mustWait(type, open))
      .sort((a, b) => this.orderOf(a) - this.orderOf(b))
      .slice(0, 1);
    this.waiting = this.waiting.filter((request) => !ready.includes(request));
    return ready;
  }

  private orderOf({ type }: OpenRequest): number {
    return this.members.get(nameOf(type))?.order ?? 0;
  }
}
