import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { SelectPetInfo_FriendPet_S2C as Candidate } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { FriendPetChallengePanel } from './FriendPetChallengePanel';
import { PetRow } from './PetRow';

declare module '#engine/layout/Parts' {
  interface Parts {
    FriendPetArrestPanelItem: FriendPetArrestPanelItem;
  }
}

/** The pictures that say what a player is in this game. */
export const ROLE_BADGES: Readonly<Record<number, string>> = {
  [Identity.Pet]: 'friendPet/ui/auto/mengchong_img_bqmc',
  [Identity.Master]: 'friendPet/ui/auto/mengchong_img_bqzr',
  [Identity.Tourist]: 'friendPet/ui/auto/mengchong_img_bqzys',
};

/** Somebody who likes cake. */
@RefClass
export class FriendPetArrestPanelItem extends PetRow<Candidate> {
  protected get info() {
    return this.data.playerInfo ?? {};
  }

  playerIdentityImg() {
    return { source: ROLE_BADGES[this.data.identity ?? Identity.Tourist] };
  }

  playerIdentityTips() {
    const { identity, masterInfo, petNum = 0 } = this.data;
    if (identity === Identity.Pet) return { string: `主人:${masterInfo?.name ?? ''}` };
    return { string: identity === Identity.Master ? `萌宠数:${petNum}` : '' };
  }

  arrest(): void {
    UIMgr.Ins.open(FriendPetChallengePanel, UILayerType.View, { playerId: this.info.playerId ?? 0 });
  }
}
