import { LogMgr } from '#extension/event/LogMgr';
import { UnlockMgr } from '../unlock/UnlockMgr';
import { NoticeType } from './NoticeType';

/**
 * Returns whether something needs the player's attention, or how many things do. `extra` is the value from the last
 * update of the id.
 */
export type NoticePredicate = (extra?: number) => unknown;

export interface NoticeCheck {
  readonly predicate: NoticePredicate;
  readonly owner: unknown;
  /** While this module is locked, the predicate doesn't count. */
  readonly moduleId: number | undefined;
}

interface Notice {
  readonly id: number;
  checks: NoticeCheck[];
  readonly children: Set<Notice>;
  extra: number | undefined;
  /** Last sum of the results of the id's own checks; undefined if the checks have to be repeated. */
  ownCount: number | undefined;
}

/**
 * Counts the things that need the player's attention at each id. The count of an id includes the counts of all ids
 * below it.
 */
export class NoticeTree {
  private readonly notices = new Map<number, Notice>();

  /**
   * Adds a check to an id. The count of the id is the sum of the results of its checks. A check that is registered
   * twice counts once.
   */
  register(id: number, check: NoticeCheck): void {
    const notice = this.getOrCreate(id);
    const isKnown = notice.checks.some(
      (existing) => existing.predicate === check.predicate && existing.owner === check.owner,
    );
    if (!isKnown) notice.checks.push(check);
    notice.ownCount = undefined;
  }

  /** Removes the given check of an id, or all checks of the id if none is given. */
  unregister(id: number, check?: NoticeCheck): void {
    const notice = this.getOrCreate(id);
    notice.checks = notice.checks.filter((existing) => check && existing !== check);
    notice.ownCount = undefined;
  }

  /**
   * Makes an id the child of another id. Does nothing if this would create a circle, which is possible because names
   * can share an id.
   */
  addChild(parentId: number, childId: number): void {
    const parent = this.getOrCreate(parentId);
    const child = this.getOrCreate(childId);
    if (!collectBranch(child).has(parent)) parent.children.add(child);
  }

  count(id: number): number {
    let sum = 0;
    for (const notice of collectBranch(this.getOrCreate(id))) sum += notice.ownCount ??= evaluateChecks(notice);
    return sum;
  }

  /** Evaluates the id's own predicates again at the next query. */
  invalidate(id: number, extra?: number): void {
    const notice = this.getOrCreate(id);
    notice.extra = extra;
    notice.ownCount = undefined;
  }

  invalidateBranch(id: number): void {
    for (const notice of collectBranch(this.getOrCreate(id))) notice.ownCount = undefined;
  }

  invalidateWhere(test: (check: NoticeCheck) => boolean): void {
    for (const notice of this.notices.values()) if (notice.checks.some(test)) notice.ownCount = undefined;
  }

  private getOrCreate(id: number): Notice {
    let notice = this.notices.get(id);
    if (!notice) {
      notice = { id, checks: [], children: new Set(), extra: undefined, ownCount: undefined };
      this.notices.set(id, notice);
    }
    return notice;
  }
}

/** Returns a notice with all notices below it, each once. */
function collectBranch(notice: Notice, found = new Set<Notice>()): Set<Notice> {
  found.add(notice);
  for (const child of notice.children) if (!found.has(child)) collectBranch(child, found);
  return found;
}

function evaluateChecks({ id, checks, extra }: Notice): number {
  let sum = 0;
  for (const { predicate, owner, moduleId } of checks) {
    if (moduleId && !UnlockMgr.Ins.checkPass(moduleId).allow) continue;
    try {
      const result = predicate.call(owner, extra);
      sum += typeof result === 'number' && result > 0 ? result : result ? 1 : 0;
    } catch (error) {
      LogMgr.logError(`Failed to evaluate the red dot ${NoticeType.getName(id) ?? id}:`, error);
    }
  }
  return sum;
}
