/*
 * Requests the player's records each time the view updates and lists them when the answer arrives.
 * The records come straight from that answer and not from FriendPetModule, so the panel listens to
 * no module event.
 */
import { MixedListComponent } from '#component/list/MixedListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { GetRecordsR_FriendPet_S2C as Records } from '#proxy/FriendPetProto';
import { FriendPetProxy } from '../FriendPetProxy';
import { FriendPetBroadcastRecordPanel } from './FriendPetBroadcastRecordPanel';

/** Records of the player and their pets, with a button for the public records. */
@RefClass
export class FriendPetRecordPanel extends BasePanel {
  override readonly skinName = 'friendPet/prefabs/friendPetRecordPanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.onTap('broadcastBtn', () => UIMgr.Ins.open(FriendPetBroadcastRecordPanel, UILayerType.View));
    this.showNotice(NoticeType.FriendPetBroadcastReward, 'broadcastBtn');
  }

  override updateView(): void {
    // The answer is used only while the panel is shown, so a late one doesn't fill a closed panel.
    FriendPetProxy.Ins.GetRecordsRequest([this.whileShown(this.showRecords)]);
  }

  private showRecords({ records }: Records): void {
    // Copies the records before sorting them newest first. An absent list gives an empty one, and
    // entries without a time go last.
    const entries = [...(records ?? [])].sort((a, b) => (b.dt ?? 0) - (a.dt ?? 0));
    this.component('recordList', MixedListComponent).dataProvider = entries.map((recordInfo) => ({ recordInfo }));
  }
}
