/*
 * Displays the records handed over on opening and requests nothing itself.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { RevengeInfo_FriendPet_S2C as Revenge } from '#proxy/FriendPetProto';

/** Players who have taken a pet from the player, the latest first. */
@RefClass
export class FriendPetRevengePanel extends BasePanel<{ infos: Iterable<Revenge> }> {
  override readonly skinName = 'friendPet/prefabs/friendPetRevengePanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
  }

  override updateView({ infos }: { infos: Iterable<Revenge> }): void {
    // Rows keep the order of `infos`, because nothing is sorted here; the caller decides it. The
    // spread turns the iterable into the array for the list.
    this.component('list', ScrollerListComponent).dataProvider = [...infos];
  }
}
