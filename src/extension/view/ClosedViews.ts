import { clock } from '#engine/frame/Clock';
import type { ViewCache } from './ViewCache';
import { destroyView } from './viewLifecycle';

/** Keeps closed views by name for reuse, and destroys them after a while. */
export class ClosedViews {
  private readonly records = new Map<string, ViewCache>();

  take(name: string): ViewCache | null {
    const record = this.records.get(name) ?? null;
    this.records.delete(name);
    return record;
  }

  /** Keeps a closed view for reuse. If another view with the same name is kept, that one is destroyed. */
  add(name: string, record: ViewCache): void {
    const duplicate = this.take(name);
    if (duplicate) destroyView(duplicate.view);
    this.records.set(name, record);
  }

  /** Destroys views that have been closed for more than `seconds`. */
  destroyOld(seconds: number): void {
    const minClosedAt = clock.now() - seconds * 1000;
    for (const [name, { view, closedAt }] of this.records) {
      if (view.alwaysCache || closedAt > minClosedAt) continue;
      this.records.delete(name);
      destroyView(view);
    }
  }

  clear(): void {
    for (const { view } of this.records.values()) destroyView(view);
    this.records.clear();
  }
}
