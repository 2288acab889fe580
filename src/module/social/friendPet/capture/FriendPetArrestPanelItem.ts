/*
 * Turns one candidate into a role badge, a line of text about the role, and the step to the
 * challenge panel. Only the player's id is handed over on a tap, because that panel loads the
 * player, the role and the team itself.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { SelectPetInfo_FriendPet_S2C as Candidate } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { FriendPetChallengePanel } from './FriendPetChallengePanel';
import { PetRow } from './PetRow';
import { ROLE_BADGES } from './roleBadges';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FriendPetArrestPanelItem: FriendPetArrestPanelItem;
  }
}

/** A player who can be captured, with their role. */
@RefClass
export class FriendPetArrestPanelItem extends PetRow<Candidate> {
  protected get info() {
    return this.data.playerInfo ?? {};
  }

  /**
   * A candidate without an identity gets the Tourist badge.
   */
  playerIdentityImg() {
    return { source: ROLE_BADGES[this.data.identity ?? Identity.Tourist] };
  }

  /**
   * The text depends on the role: a pet names its master, a master shows the number of pets
   * (petNum 3 gives 萌宠数:3, a missing number gives 0), and other roles get an empty text.
   */
  playerIdentityTips() {
    const { identity, masterInfo, petNum = 0 } = this.data;
    if (identity === Identity.Pet) return { string: `主人:${masterInfo?.name ?? ''}` };
    return { string: identity === Identity.Master ? `萌宠数:${petNum}` : '' };
  }

  arrest(): void {
    UIMgr.Ins.open(FriendPetChallengePanel, UILayerType.View, { playerId: this.info.playerId ?? 0 });
  }
}
