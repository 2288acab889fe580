/*
 * Draws one activity in the list of its group's window and keeps its red dot up to date. The
 * getters derive images and colours from the entry, and each update then binds the dot and lets
 * the passenger of a chosen entry jump. The binding has to be released on detaching, because the
 * dot's node is registered with NoticeMgr.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { ActivityImgLO } from '#config/tables/activity';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { PASSENGER_Y } from './entrancePositions';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActEntranceItem: ActEntranceItem;
  }
}

export interface ActivityEntry {
  readonly row: ActivityImgLO;
  readonly isChosen: boolean;
}

/** Height in pixels by which the passenger of a selected entry jumps. */
const JUMP_HEIGHT = 16;

/** Entry of an activity in its group's window, drawn as a wagon with a passenger. */
@RefClass
export class ActEntranceItem extends ListItemRenderComponent<ActivityEntry> {
  /**
   * Notice that the dot is registered for, or 0 if there is none.
   */
  private notice = 0;

  wagon() {
    return { source: `activity/ui/entrance/wagon${this.data.isChosen ? '_chosen' : ''}` };
  }

  img_icon() {
    return { source: this.data.row.img_icon };
  }

  lb_name() {
    return { string: this.data.row.des, outlineColor: this.data.isChosen ? 0x8a3d0c : 0x0f4a47 };
  }

  passenger() {
    return { source: this.data.row.img_item };
  }

  override onUpdateComponentDone(): void {
    this.showRedDot(NoticeType.makeActivityType(this.data.row.id));
    const passenger = this.node.find('passenger')!;
    if (!this.data.isChosen) return;
    // Both targets are absolute, so a jump that starts in mid-air still ends at PASSENGER_Y. It
    // takes 0.28 seconds.
    tween(passenger)
      .to(0.12, { y: PASSENGER_Y + JUMP_HEIGHT }, { easing: 'outQuad' })
      .to(0.16, { y: PASSENGER_Y }, { easing: 'inQuad' })
      .ownedBy(this)
      .start();
  }

  protected override detach(): void {
    super.detach();
    this.showRedDot(0);
  }

  private showRedDot(notice: number): void {
    const dotNode = this.node.find('dot')!;
    // Updates for the same activity change nothing, so the dot isn't registered twice.
    if (notice === this.notice) return;
    // An item can be given another activity's data, so the old registration goes first. Otherwise
    // the dot would react to both.
    if (this.notice) NoticeMgr.Ins.removeNoticeListener(this.notice, dotNode);
    if (notice) NoticeMgr.Ins.addNoticeListener(notice, dotNode, { x: 0, y: 0 });
    this.notice = notice;
  }
}
