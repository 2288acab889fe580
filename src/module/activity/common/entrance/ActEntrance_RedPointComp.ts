import { ListEvent } from '#component/list/ListEvent';
import type { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ActivityModule } from '../ActivityModule';
import { ActivityModuleEventType } from '../ActivityModuleEventType';
import type { ActivityEntry } from './ActEntranceItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActEntrance_RedPointComp: ActEntrance_RedPointComp;
  }
}

/** Shows a hint if an activity further down the list has a red dot. */
@RefClass
export class ActEntrance_RedPointComp extends BaseComponent {
  list: ScrollerListComponent | null = null;
  more: Node | null = null;

  protected override attach(): void {
    if (this.list) this.listen(this.list, ListEvent.ShowNodeUpdateFinish, this.redraw);
    this.listen(ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE, () => this.runOnNextFrame(this.redraw));
  }

  private redraw(): void {
    const { list, more } = this;
    if (!list || !more) return;
    const hiddenEntries = (list.dataProvider as ActivityEntry[]).slice(list.endShowIndex + 1);
    more.active = hiddenEntries.some(({ row }) => NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(row.id)));
  }
}
