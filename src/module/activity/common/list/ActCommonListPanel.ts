import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { ActivityBasePanel } from '../page/ActivityBasePanel';
import type { ActivityViewData } from '../page/withActivity';
import { withRowList } from './withRowList';

/** Panel with a list of rewards, offers or tasks. Opens above the group's window. */
@RefClass
export class ActCommonListPanel extends withRowList(ActivityBasePanel, '完成轮次') {
  override skinName = 'activity/prefabs/views/ActListPanel';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    this.hideCount();
    this.showRows();
    // Searches for the title's label in the title plate, because the list rows have labels of the same name.
    this.decorateTitle(this.node('title_plate').getComponentInChildren(Label)!);
    this.decorateTimer(this.label('lb_time'));
  }
}
