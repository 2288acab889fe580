import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { RefClass } from '#engine/base/ClassUtils';
import { ActivityModule } from '../ActivityModule';
import { ActivityBaseView } from '../page/ActivityBaseView';
import type { ActivityViewData } from '../page/withActivity';
import { withRowList } from './withRowList';

/** Page with a list of rewards, offers or tasks. Subclasses define the rows. */
@RefClass
export class ActCommonListView extends withRowList(ActivityBaseView, '已完成轮次') {
  override skinName = 'activity/prefabs/views/ActListSubView';

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    this.hideCount();
    this.showRows();
    this.decorateTitleImg(this.sprite('img_viewBg'));
    const entrance = ActivityModule.Ins.getActEntranceByCode(this.code);
    const hasEnd = entrance > 0 && entrance !== ACTIVITY_ENTRANCE.FIX;
    this.node('timeNode').active = hasEnd;
    if (hasEnd) this.decorateTimer(this.label('lb_time'));
  }
}
