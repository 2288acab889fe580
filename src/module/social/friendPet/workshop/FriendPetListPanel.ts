/*
 * Shows the master, if there is one, and then one row per pet slot. An update draws at once from
 * the module's state and then asks the server for the earnings. Each answer is stored by player id
 * and leads to another drawing, so amounts can appear later than their rows. An amount from an
 * earlier answer stays visible until a new one replaces it.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { GetPublicPlayerMasterR_PlayerInfo_S2C as MasterInfo } from '#proxy/PlayerInfoProto';
import { PlayerInfoProxy } from '../../../player/PlayerInfoProxy';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { FriendViewType } from '../../friend/FriendViewType';
import type { FriendRow } from '../../friend/friendRows';
import { FriendPetRebalPanel } from '../capture/FriendPetRebalPanel';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { idOf, ownId, type Pet } from '../PetState';
import { releasePet } from '../releasePet';

const VIEW_TYPE = FriendViewType.Pet;

/** Lists the player's master, pets and free pet slots. */
@RefClass
export class FriendPetListPanel extends BasePanel {
  override readonly skinName = 'friendPet/prefabs/friendPetListPanel';
  /** Amounts that players have earned for their masters, by player id. */
  private readonly earningsByPlayerId = new Map<number, MasterInfo['gives']>();

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
    this.listen(FriendPetModule.Ins, Event.PetListUpdate, () => this.runOnNextFrame(this.updateView));
    this.listen(FriendPetModule.Ins, Event.MasterUpdate, () => this.runOnNextFrame(this.updateView));
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerMasterInfoR, this.onMasterInfo);
  }

  override updateView(): void {
    this.redraw();
    const { master, petInfos } = FriendPetModule.Ins;
    // The player's own id is needed just while there is a master, because the master's row shows
    // what this player has earned. The id is also passed as an extra argument, which comes back
    // with the answer and tells `onMasterInfo` whose amount it is. A master and two pets make
    // three requests.
    for (const playerId of [...(master ? [ownId()] : []), ...petInfos.map(idOf)])
      PlayerInfoProxy.Ins.GetPublicPlayerMasterRequest({ playerId }, [playerId]);
  }

  private onMasterInfo(_event: PlayerModuleEventType, [{ gives }, playerId]: [MasterInfo, ...unknown[]]): void {
    // The extra argument is untyped. The map is read with numeric ids and would not find an entry
    // stored under a string.
    this.earningsByPlayerId.set(Number(playerId), gives);
    // Calls `redraw` and not `updateView`, which would send the requests again and so start an
    // endless loop of answers and requests.
    this.runOnNextFrame(this.redraw);
  }

  private redraw(): void {
    const { master, petInfos, petUnlockList, unlockPetSlotNum } = FriendPetModule.Ins;
    // Pet i belongs to slot i. With one pet, two unlocked slots and three slots in total, the rows
    // are the pet, a free slot and a locked one, as 2 < 2 is false.
    const petRows = petUnlockList.map((unlockId, i): FriendRow => {
      const pet = petInfos.get(i);
      return pet ? this.rowOf(pet) : { viewType: VIEW_TYPE, vo: {}, ext: { unlock: i < unlockPetSlotNum, unlockId } };
    });
    this.component('list', ScrollerListComponent).dataProvider = [
      ...(master ? [this.rowOfMaster(master)] : []),
      ...petRows,
    ];
  }

  /**
   * The tribute is undefined until the answer for this pet has arrived.
   */
  private rowOf(pet: Pet): FriendRow {
    const tribute = this.earningsByPlayerId.get(idOf(pet));
    return { viewType: VIEW_TYPE, vo: pet, tribute, onConquer: (lockButton) => releasePet(pet, lockButton) };
  }

  /**
   * The tribute is looked up under the player's own id, not the master's, because this player has
   * earned it. The row's action opens the rebel panel, whereas a pet's row releases the pet.
   */
  private rowOfMaster(master: Pet): FriendRow {
    const onConquer = () => UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View);
    return {
      viewType: VIEW_TYPE,
      vo: master,
      isSelfMaster: true,
      tribute: this.earningsByPlayerId.get(ownId()),
      onConquer,
    };
  }
}
