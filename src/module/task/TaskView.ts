import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { NoticeType } from '#core/notice/NoticeType';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { AchievementTaskView } from './pages/AchievementTaskView';
import { DailyTaskView } from './pages/DailyTaskView';
import { WeeklyTaskView } from './pages/WeeklyTaskView';
import { TaskViewType } from './TaskViewType';

const TASK_PAGES = {
  [TaskViewType.Daily]: { text: '每日任务', icon: 'tab_day', notice: NoticeType.Task_Daily, type: DailyTaskView },
  [TaskViewType.Weekly]: { text: '每周任务', icon: 'tab_week', notice: NoticeType.Task_Weekly, type: WeeklyTaskView },
  [TaskViewType.Achievement]: {
    text: '成 就',
    icon: 'tab_achievement',
    notice: NoticeType.Task_SecondAchievemen,
    type: AchievementTaskView,
  },
} as const satisfies Record<TaskViewType, object>;

/** Window with the daily tasks, weekly tasks and achievements. */
@RefClass
export class TaskView extends BaseView<{ task_view?: TaskViewType } | undefined> {
  override readonly skinName = 'task/prefabs/view/taskView';
  override isOpaque = true;

  override addEvents(): void {
    this.onTap('backBtn', this.close);
  }

  override updateView(data?: { task_view?: TaskViewType }): void {
    const tabs = this.component('bottomTabbar', TabBarComponent);
    const pages = this.component('gp_content', ViewStackComponent);
    tabs.onItemSelectCallback = (index) => pages.open(TASK_PAGES[index as TaskViewType].type);
    tabs.setData(
      Object.entries(TASK_PAGES).map(([key, { text, icon, notice }]) => ({
        index: Number(key),
        text,
        icon: `task/ui/${icon}`,
        notice,
      })),
    );
    tabs.setIndex(data?.task_view ?? TaskViewType.Daily);
  }
}
