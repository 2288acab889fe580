/*
 * Presents one record of a lost pet, which involves two players. The inherited parts and the
 * revenge concern the player who took the pet, from baseInfo, while the name and the card concern
 * the pet itself.
 */
import { formatDateTime } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { RevengeInfo_FriendPet_S2C as Revenge } from '#proxy/FriendPetProto';
import { openPlayerCard } from '../../../player/head/openPlayerCard';
import { openFightAgainst } from './openFightAgainst';
import { PetRow } from './PetRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetRevengePanelItem: FriendPetRevengePanelItem;
  }
}

/** A player who has taken a pet from the player, with the pet's name. */
@RefClass
export class FriendPetRevengePanelItem extends PetRow<Revenge> {
  protected get info() {
    return this.data.baseInfo ?? {};
  }

  grabTime() {
    return { string: `${formatDateTime(this.data.dt ?? 0)} 强夺您的萌宠` };
  }

  /**
   * A record without a pet gives an empty name.
   */
  grabPetName() {
    return { string: this.data.pet?.name ?? '' };
  }

  /**
   * Opens the card of the pet, not of the player in the row.
   */
  showPet(): void {
    openPlayerCard(this.data.pet?.playerId);
  }

  /**
   * The fight is against the player who took the pet.
   */
  revenge(): void {
    openFightAgainst(this.info.playerId);
  }
}
