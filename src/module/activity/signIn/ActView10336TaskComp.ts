/*
 * Shows a festival task with its description, progress and a button that leads to the place where
 * it can be done. The button is set up after the bound values are updated, and go applies the same
 * condition as its label.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { ActivityTaskLO } from '#config/tables/activity';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BTN_COLOR } from '#define/Button';
import { moduleForTask } from '#define/taskModules';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView10336TaskComp: ActView10336TaskComp;
  }
}

/** A task of a festival day. */
export interface DayTask {
  readonly desc: string;
  readonly max: number;
  readonly cur: number;
  /** Whether the day of the task has begun. */
  readonly hasBegun: boolean;
  readonly config: ActivityTaskLO;
}

@RefClass
export class ActView10336TaskComp extends ListItemRenderComponent<DayTask> {
  /**
   * May still be null, in which case updateBtn does nothing.
   */
  button: CommonButtonComponent | null = null;

  taskDescText(): BoundValues {
    return { string: this.data.desc };
  }

  progress(): BoundValues {
    return { maxValue: this.data.max, curValue: this.data.cur };
  }

  override onUpdateComponentDone(): void {
    this.updateBtn();
  }

  updateBtn(): void {
    if (!this.button) return;
    const { hasBegun, cur, max } = this.data;
    // At 2 of 5 on a day that has begun, the button invites the player to go; at 5 of 5 it reads
    // as done, and before the day as not begun.
    const isOpen = hasBegun && cur < max;
    this.button.string = isOpen ? '前往' : hasBegun ? '已完成' : '未开始';
    this.button.color = isOpen ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }

  go(): void {
    const { hasBegun, cur, max, config } = this.data;
    // Checked here too, because updateBtn changes only the button's text and colour.
    if (hasBegun && cur < max) JumpMgr.Ins.jumpIfUnlocked(moduleForTask(config.taskSubType));
  }
}
