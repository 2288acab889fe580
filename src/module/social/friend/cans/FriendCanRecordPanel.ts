/*
 * Shows the fight records that `FriendModule` already has, asks the server for fresh ones, and
 * fills the list again on each `CAN_RECORD_UPDATE`.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { FriendEventType } from '../FriendEventType';
import { FriendModule } from '../FriendModule';
import { FriendProxy } from '../FriendProxy';

/** List of the player's fights for cans. */
@RefClass
export class FriendCanRecordPanel extends BasePanel {
  override readonly skinName = 'friend/prefabs/friendCanRecordPanel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(FriendModule.Ins, FriendEventType.CAN_RECORD_UPDATE, this.showRecords);
  }

  override updateView(): void {
    // Comes first because it clears `addRecordFlag`; with the flag still set, `showRecords` would
    // schedule a second request.
    this.requestRecords();
    this.showRecords();
  }

  /** Requests the records. The server then marks them as read. */
  private requestRecords(): void {
    FriendModule.Ins.addRecordFlag = false;
    FriendProxy.Ins.GetCanRecordsRequest([]);
  }

  private showRecords(): void {
    const { records = [], addRecordFlag } = FriendModule.Ins;
    this.component('list', ScrollerListComponent).dataProvider = [...records];
    // Covers fights that are reported while the panel is open. The request clears the flag, so its
    // answer doesn't by itself cause another one.
    if (addRecordFlag) this.runOnNextFrame(this.requestRecords);
  }
}
