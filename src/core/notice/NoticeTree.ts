import { LogMgr } from '#extension/event/LogMgr';
import { UnlockMgr } from '../unlock/UnlockMgr';
import { NoticeType } from './NoticeType';

/** Whether something waits for the player, or how much. It gets what the last update of its id passed on. */
export type NoticePredicate = (extra?: number) => unknown;

export interface Judge {
  readonly predicate: NoticePredicate;
  readonly owner: unknown;
  /** While this module is locked, nothing waits there. */
  readonly moduleId: number | undefined;
}

interface Notice {
  readonly id: number;
  judges: Judge[];
  readonly children: Set<Notice>;
  extra: number | undefined;
  /** What its own judges said last; unknown after a change. */
  own: number | undefined;
}

/** Knows how much waits at each id: what its own predicates say, and all that waits below it. */
export class NoticeTree {
  private readonly notices = new Map<number, Notice>();

  /** Several predicates of one id add up; the same one counts once. */
  register(id: number, judge: Judge): void {
    const notice = this.need(id);
    const isKnown = notice.judges.some((known) => known.predicate === judge.predicate && known.owner === judge.owner);
    if (!isKnown) notice.judges.push(judge);
    notice.own = undefined;
  }

  /** All judges of the id, or one of them. */
  unregister(id: number, judge?: Judge): void {
    const notice = this.need(id);
    notice.judges = notice.judges.filter((known) => judge && known !== judge);
    notice.own = undefined;
  }

  /** Members of one name share an id, so that a child may stand above its parent already; it then stays there. */
  join(parentId: number, childId: number): void {
    const parent = this.need(parentId);
    const child = this.need(childId);
    if (!branch(child).has(parent)) parent.children.add(child);
  }

  count(id: number): number {
    let sum = 0;
    for (const notice of branch(this.need(id))) sum += notice.own ??= ask(notice);
    return sum;
  }

  /** The id's own predicates are asked again when somebody next wants to know. */
  change(id: number, extra?: number): void {
    const notice = this.need(id);
    notice.extra = extra;
    notice.own = undefined;
  }

  changeBranch(id: number): void {
    for (const notice of branch(this.need(id))) notice.own = undefined;
  }

  changeWhere(test: (judge: Judge) => boolean): void {
    for (const notice of this.notices.values()) if (notice.judges.some(test)) notice.own = undefined;
  }

  private need(id: number): Notice {
    let notice = this.notices.get(id);
    if (!notice) {
      notice = { id, judges: [], children: new Set(), extra: undefined, own: undefined };
      this.notices.set(id, notice);
    }
    return notice;
  }
}

/** A notice with all below it, each once. */
function branch(notice: Notice, found = new Set<Notice>()): Set<Notice> {
  found.add(notice);
  for (const child of notice.children) if (!found.has(child)) branch(child, found);
  return found;
}

function ask({ id, judges, extra }: Notice): number {
  let sum = 0;
  for (const { predicate, owner, moduleId } of judges) {
    if (moduleId && !UnlockMgr.Ins.checkPass(moduleId).allow) continue;
    try {
      const answer = predicate.call(owner, extra);
      sum += typeof answer === 'number' && answer > 0 ? answer : answer ? 1 : 0;
    } catch (error) {
      LogMgr.logError(`The red dot ${NoticeType.getName(id) ?? id} could not be judged:`, error);
    }
  }
  return sum;
}
