import { clock } from '#engine/frame/Clock';
import type { ViewCache } from './ViewCache';
import { destroyView } from './viewLifecycle';

/** Closed views by their names: they wait to be opened again, and go when that doesn't happen. */
export class ClosedViews {
  private readonly records = new Map<string, ViewCache>();

  take(name: string): ViewCache | null {
    const record = this.records.get(name) ?? null;
    this.records.delete(name);
    return record;
  }

  /** Whoever heard of a view's end may have opened another of its class, which closes later: only that one is kept. */
  keep(name: string, record: ViewCache): void {
    const former = this.take(name);
    if (former) destroyView(former.view);
    this.records.set(name, record);
  }

  /** Destroys those that have been closed for so many seconds. */
  destroyOld(seconds: number): void {
    const oldest = clock.now() - seconds * 1000;
    for (const [name, { view, closedAt }] of this.records) {
      if (view.alwaysCache || closedAt > oldest) continue;
      this.records.delete(name);
      destroyView(view);
    }
  }

  clear(): void {
    for (const { view } of this.records.values()) destroyView(view);
    this.records.clear();
  }
}
