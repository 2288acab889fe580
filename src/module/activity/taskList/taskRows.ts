import { ActivityTaskLO } from '#config/tables/activity';
import { JumpMgr } from '#core/jump/JumpMgr';
import { placeOf } from '#define/deedPlaces';
import { REWARD_STATUS } from '#define/Reward';
import type { ClubCode } from '#rules/activities/community';
import { isClaimable, rewardsOf, type TaskListCode, targetOf } from '#rules/activities/tasks';
import { isPlaceOpen } from '../../task/isOffered';
import { ActivityModule } from '../common/ActivityModule';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';

const { AVAILABLE, RECEIVED, UNAVAILABLE } = REWARD_STATUS;

/** The tasks of a list, as the player finds them: nobody is asked for what he can't do yet. */
export function taskRows(code: TaskListCode | ClubCode, btnFunc: (row: ActivityRow) => void): ActivityRow[] {
  const rows = (ActivityModule.Ins.getData(code)?.tasks ?? []).flatMap((task): ActivityRow[] => {
    const row = ActivityTaskLO.get(task.code);
    if (!row) return [];
    const status = task.isTarget ? RECEIVED : isClaimable(task) ? AVAILABLE : UNAVAILABLE;
    if (status === UNAVAILABLE && !isPlaceOpen(placeOf(row.taskSubType))) return [];
    const [max] = targetOf(row);
    return [
      {
        ...{ activityCode: code, id: task.code, title: row.desc, status, rewards: rewardsOf(row) },
        ...{ key: task.key, max, btnFunc },
      },
    ];
  });
  return sortRows(rows);
}

/** Leads to where a task is done. */
export function goToTask({ id }: ActivityRow): void {
  const row = ActivityTaskLO.get(id);
  if (row) JumpMgr.Ins.enter(placeOf(row.taskSubType));
}
