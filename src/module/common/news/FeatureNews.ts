import { ModuleOpenLO } from '#config/tables/module';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { List } from '#extension/collection/List';

const KEY = 'ModuleOpen';

/** Which features have opened and wait to be announced, by the screen on which that happens. */
export class FeatureNews {
  /** The rows that the player has seen; the device remembers them. */
  private seen: List<number> | undefined;
  private waiting = new Map<string, List<ModuleOpenLO>>();

  get screens(): string[] {
    return [...this.waiting.keys()];
  }

  /** Called when the player's progress is known, or has changed. */
  update(): void {
    const open = ModuleOpenLO.store
      .getValues()
      .filter(({ isOpen, moduleId }) => isOpen === 1 && UnlockMgr.Ins.checkPass(moduleId).allow)
      // A feature that nothing leads to yet is news on the day it can be entered.
      .filter(({ moduleId }) => JumpMgr.Ins.hasTarget(moduleId));
    // What was open before the device knew the player is no news.
    this.seen ??= UserCacheMgr.Ins.getData<List<number>>(KEY) ?? this.remember(new List(...open.map(({ id }) => id)));
    this.waiting.clear();
    for (const row of open) {
      if (this.seen.contains(row.id)) continue;
      const rows = this.waiting.get(row.flyView) ?? new List<ModuleOpenLO>();
      this.waiting.set(row.flyView, rows.add(row));
    }
  }

  of(viewName: string): List<ModuleOpenLO> | undefined {
    return this.waiting.get(viewName);
  }

  markSeen(id: number): void {
    this.remember((this.seen ?? new List<number>()).add(id));
    this.update();
  }

  /** The next player has news of his own. */
  clear(): void {
    this.seen = undefined;
    this.waiting.clear();
  }

  private remember(seen: List<number>): List<number> {
    UserCacheMgr.Ins.saveData(KEY, seen);
    this.seen = seen;
    return seen;
  }
}
