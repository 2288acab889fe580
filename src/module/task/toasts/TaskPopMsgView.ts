import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { BasePopView } from '#core/tip/BasePopView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { TaskModule } from '../TaskModule';
import { TaskModuleEventType } from '../TaskModuleEventType';
import { canShowToast } from './canShowToast';
import { TaskPopMsgSubView } from './TaskPopMsgSubView';

/**
 * Shows the queued toasts one after another. Closes when the queue is empty, or when something more important is on the
 * screen.
 */
@RefClass
export class TaskPopMsgView extends BasePopView {
  override readonly skinName = 'task/prefabs/view/taskPopMsgView';
  private readonly toast = new TaskPopMsgSubView();

  override init(root: Node): void {
    super.init(root);
    this.isBlockInputEvents = false;
    this.toast.init(this.node('ScaleRoot'));
    this.toast.addListener(TaskModuleEventType.TaskAchievePopComplete, this.popCompleteHandler, this);
  }

  override updateView(): void {
    if (this.toast.isShown) return;
    const nextToast = TaskModule.Ins.taskPopInfoQueue.shift();
    const y = (this.root!.height + this.toast.height) / 2 - DeviceUtils.Ins.statusBarHeight;
    if (nextToast) this.toast.play(nextToast, 0, y);
    else this.runLater(1, this.closeIfIdle);
  }

  override onClose(): void {
    this.toast.recover();
  }

  private popCompleteHandler(): void {
    this.toast.recover();
    if (TaskModule.Ins.taskPopInfoQueue.length === 0 || !canShowToast()) this.close();
    else this.updateView();
  }

  /** Closes the view if it shows no toast. */
  private closeIfIdle(): void {
    if (!this.toast.isShown) this.close();
  }
}
