import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';

/** The pictures that say what a player is in this game. */
export const ROLE_BADGES: Readonly<Record<number, string>> = {
  [Identity.Pet]: 'friendPet/ui/auto/mengchong_img_bqmc',
  [Identity.Master]: 'friendPet/ui/auto/mengchong_img_bqzr',
  [Identity.Tourist]: 'friendPet/ui/auto/mengchong_img_bqzys',
};
