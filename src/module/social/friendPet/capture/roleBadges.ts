import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';

/** Badge pictures, by a player's role in the pet game. */
export const ROLE_BADGES: Readonly<Record<number, string>> = {
  [Identity.Pet]: 'friendPet/ui/auto/mengchong_img_bqmc',
  [Identity.Master]: 'friendPet/ui/auto/mengchong_img_bqzr',
  [Identity.Tourist]: 'friendPet/ui/auto/mengchong_img_bqzys',
};
