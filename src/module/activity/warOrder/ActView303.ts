/*
 * Adds a task tab, a progress bar, a chest and a button that claims everything on the open tab to
 * the shared pass page. On each update, PassPage fills the list of levels first, then this class
 * adds its own parts and lets updateWhenIndexChange decide what the open tab shows. Levels and
 * tasks are separate activities: tasks are read and claimed under their own code, and their
 * changes refresh only the parts that depend on the tab. The chest stands for the levels beyond
 * the table and is claimed together with the levels.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getHonorRows, getNextHeroLevel } from '#rules/activities/honor';
import { getLastLevel } from '#rules/activities/passes';
import { showRulesAt } from '../../common/help/helpHandler';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import type { TaskRow } from '../../common/TaskRow';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType as Event } from '../common/ActivityModuleEventType';
import type { ActivityViewData } from '../common/page/withActivity';
import { goToTask, taskRows } from '../taskList/taskRows';
import './ActView303Component';
import type { PassRow } from './ActView123Comp';
import { ActView303Reward } from './ActView303Reward';
import { PassPage } from './PassPage';
import { hasPassReward, passOf } from './passes';
import { superChestState } from './superChestState';

const TASKS_CODE = Code.HonorOrderTask;

/**
 * The values are the indexes of the tabs, so they must match the entries passed to setData.
 */
enum Tab {
  Levels,
  Tasks,
}

/** Page of the honor pass, with one tab for its levels and one for its tasks. */
@RefClass
export class ActView303 extends PassPage<Code.HonorOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView303';
  override code = Code.HonorOrder;
  protected override readonly buyButtonName = 'btn_activate';
  protected override readonly helpLines = [
    '1. 每天有五个荣耀任务，完成后获得荣耀积分，积分满了就升一级。',
    '2. 每一级的高级奖励人人可领；激活之后，豪华奖励也归你，之前达到的等级可以补领。',
    '3. 满级之后，荣耀积分会装满超级宝箱。',
    '4. 活动结束时没有领取的奖励会通过邮件寄给你。',
  ];

  /** Opens the task tab if the view was opened for the tasks. */
  override initRunData(viewData: ActivityViewData | undefined): void {
    // The page belongs to the honor pass even if it was opened with the code of the tasks. That
    // code only selects the tab below.
    super.initRunData({ activityCode: Code.HonorOrder });
    const tabs = this.component('tabs', TabBarComponent);
    tabs.currentIndex = viewData?.activityCode === TASKS_CODE ? Tab.Tasks : Tab.Levels;
    tabs.setData([
      { index: Tab.Levels, text: '等级' },
      { index: Tab.Tasks, text: '任务', notice: NoticeType.makeActivityType(TASKS_CODE) },
    ]);
  }

  override addEvents(): void {
    super.addEvents();
    this.component('tabs', TabBarComponent).onItemSelectCallback = () => this.updateWhenIndexChange();
    this.onTap('btn_exp', () => this.component('tabs', TabBarComponent).setIndex(Tab.Tasks));
    this.onTap('btn_oneKey', this.claimAll);
    this.onTap('gp_superBox', this.openChest);
    // The tasks have a code of their own, so their changes are listened for here. The list, the
    // headers and the claim button are refreshed, not the whole page.
    this.listen(ActivityModule.Ins, Event.DATA_UPDATE, (_type, [code]) => {
      if (code === TASKS_CODE) this.runOnNextFrame(this.updateWhenIndexChange);
    });
    // Task rewards are only points, which the progress bar shows, so no reward view opens.
    this.listen(ActivityModule.Ins, Event.ON_REWARD_CB, (_type, [[{ code }], answer]) => {
      if (code === TASKS_CODE) ActivityModule.Ins.holdReward(answer)(false);
    });
  }

  override updateView(): void {
    super.updateView();
    // PassPage has just set this button to hasPaidSide. The assignment can only turn it off, so it
    // stays hidden where the paid side isn't shown.
    this.node('btn_activate').active &&= !this.data?.isPurchase;
    this.updateTopModel();
    this.showProgress();
    this.showChest();
    // Must come after the update of the base class, which shows the header of the paid rewards
    // whichever tab is open.
    this.updateWhenIndexChange();
  }

  /** Shows the hero of the next grand prize. */
  updateTopModel(): void {
    const { level = 0, heroCode = 0 } = getNextHeroLevel(this.data?.level ?? 0) ?? {};
    this.component('heroDynamicModel', HeroDynamicModel).code = heroCode;
    this.label('lb_title').string = `${level}级大奖`;
    this.label('lb_name').string = heroLoaderOf({ code: heroCode }).name;
  }

  updateWhenIndexChange(): void {
    const { isTaskTabOpen } = this;
    this.node('list_tasks').active = isTaskTabOpen;
    for (const name of ['list_rewards', 'free_head']) this.node(name).active = !isTaskTabOpen;
    this.node('paid_head').active = !isTaskTabOpen && this.hasPaidSide;
    // The tasks are only built while their tab is open. Selecting the tab calls this method again,
    // so the list is filled then.
    if (isTaskTabOpen) this.component('list_tasks', ScrollerListComponent).dataProvider = this.tasks();
    // A gray button still reacts to taps: claimAll then tells the player that there is nothing to
    // claim.
    this.component('btn_oneKey', CommonButtonComponent).color = this.hasClaimable ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }

  override _onBtnActivateTap(): void {
    this.openPanel(ActView303Reward);
  }

  /**
   * Returns one row for each level in the table. The pass has further levels, one for each filling of the chest, but
   * the page shows the chest separately.
   */
  protected override createRows(): PassRow[] {
    // If the table has 30 rows and the pass 33 levels, the first 30 remain. Once the player has
    // reached level 30, the next level is among those cut off, so no row is marked as next and the
    // list scrolls to its end.
    return super.createRows().slice(0, getHonorRows().length);
  }

  private get isTaskTabOpen(): boolean {
    return this.component('tabs', TabBarComponent).currentIndex === Tab.Tasks;
  }

  /** Whether something on the open tab can be claimed. */
  private get hasClaimable(): boolean {
    return this.isTaskTabOpen
      ? this.tasks().some(({ status }) => status === REWARD_STATUS.AVAILABLE)
      : hasPassReward(Code.HonorOrder);
  }

  private tasks(): TaskRow[] {
    // The rows get their button action here instead of from taskRows, so that a claim runs through
    // this view under the code of the tasks. A task that can't be claimed leads to the place where
    // it is done.
    return taskRows(TASKS_CODE, () => {}).map((row) => ({
      ...row,
      btnFunc: () => (row.status === REWARD_STATUS.AVAILABLE ? this.claim({}, undefined, TASKS_CODE) : goToTask(row)),
    }));
  }

  private showProgress(): void {
    const { level = 0, exp = 0 } = this.data ?? {};
    // The row at index `level` belongs to the level after the reached one, since levels count from
    // 1 and indexes from 0. With 30 rows, level 0 reads the first row, while level 30 finds none:
    // the bar is then full at 1 of 1 and the label says that the last level is reached.
    const row = getHonorRows()[level];
    const [now, max] = row ? [exp, row.exp] : [1, 1];
    Object.assign(this.component('pb_exp', commonProgressBar), { maxValue: max, curValue: now });
    // Fillings of the chest count as levels too, so the number is capped: with 30 rows, level 32
    // is shown as 30.
    this.label('lb_level').string = `Lv.${Math.min(level, getHonorRows().length)}`;
    this.label('lb_exp').string = row ? `${now}` : '已满级';
    this.label('lb_maxExp').string = row ? `/${max}` : '';
  }

  private showChest(): void {
    // Without a chest state, the counters show 0 and the signs of a full chest stay hidden.
    const { filled = 0, times = 0, collected = 0, points = 0, isDue = false } = superChestState() ?? {};
    this.label('lb_cur').string = `${filled}`;
    this.label('lb_max').string = `/${times}`;
    this.label('lb_tip_cur').string = `${collected}`;
    this.label('lb_tip_max').string = `/${points}`;
    for (const name of ['chest_ready', 'chest_dot']) this.node(name).active = isDue;
  }

  private claimAll(): void {
    if (!this.hasClaimable) PopMgr.Ins.showReason('没有可以领取的奖励');
    else if (this.isTaskTabOpen) this.claim({}, 'btn_oneKey', TASKS_CODE);
    else this.claimLevels('btn_oneKey');
  }

  /** Claims the chest's reward, or shows the contents if the chest isn't full. */
  private openChest(): void {
    const { isDue = false, contents = [] } = superChestState() ?? {};
    if (isDue) this.claimLevels('gp_superBox');
    else showRulesAt(this.node('gp_superBox'), { content: contents });
  }

  /** Claims the rewards of all reached levels, including the chest. */
  private claimLevels(button: string): void {
    // Uses the levels of the pass rather than the rows of the list, because the rows leave out the
    // levels of the chest.
    this.claim({ level: getLastLevel(passOf(Code.HonorOrder)?.levels ?? []) }, button);
  }
}
