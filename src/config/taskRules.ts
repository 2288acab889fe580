import { Dictionary } from '#extension/collection/Dictionary';
import { LogMgr } from '#extension/event/LogMgr';

/** Whether a task is done. A rank must be at most the target; a player without one has rank 0 and has done nothing. */
export function isTaskDone(target: ArrayLike<number> | undefined, progress = 0, isRank = false): boolean {
  const goal = target?.[0];
  if (goal === undefined) return false;
  return isRank ? progress > 0 && progress <= goal : progress >= goal;
}

/** Task rows by list type, then by code. A row whose type is no list's is reported and left out. */
export function fileTasks<Row extends { type: number; code: number }>(types: readonly number[], rows: Iterable<Row>) {
  const lists = new Dictionary<number, Dictionary<number, Row>>();
  for (const type of types) lists.add(type, new Dictionary());
  for (const row of rows) {
    const list = lists.getValue(row.type);
    if (list) list.add(row.code, row);
    else LogMgr.logError(`任务${row.code}的类型${row.type}没有对应的列表`);
  }
  return lists;
}
