import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { ActivityBasePanel } from '../page/ActivityBasePanel';
import type { ActivityWish } from '../page/showingActivity';
import { listingRows } from './listingRows';

/** The same as a panel over the window. */
@RefClass
export class ActCommonListPanel extends listingRows(ActivityBasePanel, '完成轮次') {
  override skinName = 'activity/prefabs/views/ActListPanel';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
  }

  override updateView(wish: ActivityWish): void {
    super.updateView(wish);
    this.hideCount();
    this.showRows();
    // The rows have titles of their own.
    this.decorateTitle(this.getElm('title_plate')!.getComponentInChildren(Label)!);
    this.decorateTimer(this.label('lb_time'));
  }
}
