import type { GetRevengeListR_FriendPet_S2C } from '#proxy/FriendPetProto';

export enum FriendPetModuleEventType {
  MasterUpdate,
  PetListUpdate,
  /** The number of remaining daily actions has changed, or the player has interacted with the master or a pet. */
  TimesInfoUpdate,
  SelectPetListUpdate,
  SelectPetListPullTimeUpdate,
  /** The list of finished, unpaid work has changed. */
  EndWorkListUpdate,
  PetRecordListUpdate,
  BroadcastListUpdate,
  LikeCountInfoUpdate,
  /** A pet has got a new workplace. */
  PetEffectUpdate,
  GetRevengeListRResponse,
}

export type FriendPetEvents = {
  /**
   * Answer with the players who have taken pets from the player. `option` is the value that was passed with the
   * request.
   */
  [FriendPetModuleEventType.GetRevengeListRResponse]: [answer: GetRevengeListR_FriendPet_S2C, option: unknown];
};

/** Role of the player who reads a record. */
export enum RecordWatchIdentity {
  Master,
  Pet,
  Other,
}
