/** A player's part in the pet game. */
export enum FriendPetIdentity_Friend_Enum {
  /** Has a master. */
  Pet = 1,
  Master = 2,
  /** Neither. */
  Tourist = 3,
}
