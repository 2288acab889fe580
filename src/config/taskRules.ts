import { Dictionary } from '#extension/collection/Dictionary';
import { LogMgr } from '#extension/event/LogMgr';

/**
 * Whether the progress of a task has reached the target. If the progress is a place in a ranking, lower numbers are
 * better, and 0 means that the player has no place.
 */
export function isTaskDone(target: ArrayLike<number> | undefined, progress = 0, isRank = false): boolean {
  const goal = target?.[0];
  if (goal === undefined) return false;
  return isRank ? progress > 0 && progress <= goal : progress >= goal;
}

/** Groups task rows by list type, then by code. Rows of an unknown type are reported and left out. */
export function groupTasks<Row extends { type: number; code: number }>(types: readonly number[], rows: Iterable<Row>) {
  const lists = new Dictionary<number, Dictionary<number, Row>>();
  for (const type of types) lists.add(type, new Dictionary());
  for (const row of rows) {
    const list = lists.getValue(row.type);
    if (list) list.add(row.code, row);
    else LogMgr.logError(`任务${row.code}的类型${row.type}没有对应的列表`);
  }
  return lists;
}
