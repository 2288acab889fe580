import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { REWARD_STATUS } from '#define/Reward';
import { type CommunityCode, signInDayOf } from '#rules/activities/community';
import type { ActivityRow } from '../common/list/ActivityRow';
import type { ActivityBaseView } from '../common/page/ActivityBaseView';
import { allTaskRows } from '../taskList/taskRows';
import './CommunityWelfareGameTaskItem';

/**
 * Shows the daily tasks of `code` in the list of a page. `hint` tells the player where to complete a task that isn't
 * finished yet.
 */
export function showClubTasks(page: ActivityBaseView<CommunityCode>, code: CommunityCode, hint: string): void {
  const tap = (row: ActivityRow) => {
    if (row.status === REWARD_STATUS.AVAILABLE) page.claim({ id: row.id });
    else PopMgr.Ins.showReason(hint);
  };
  page.component('list', ScrollerListComponent).dataProvider = allTaskRows(code, tap).filter(
    ({ id }) => !signInDayOf(id),
  );
}
