import type { GetRevengeListR_FriendPet_S2C } from '#proxy/FriendPetProto';

export enum FriendPetModuleEventType {
  MasterUpdate,
  PetListUpdate,
  /** What the player can still do today has changed, or when he last played with somebody. */
  TimesInfoUpdate,
  SelectPetListUpdate,
  SelectPetListPullTimeUpdate,
  /** Work that is over came or went. */
  EndWorkListUpdate,
  PetRecordListUpdate,
  BroadcastListUpdate,
  LikeCountInfoUpdate,
  /** A pet works somewhere else. */
  PetEffectUpdate,
  GetRevengeListRResponse,
}

export type FriendPetEvents = {
  /** `option` is what the request was given. */
  [FriendPetModuleEventType.GetRevengeListRResponse]: [answer: GetRevengeListR_FriendPet_S2C, option: unknown];
};

/** Who reads a record. */
export enum RecordWatchIdentity {
  Master,
  Pet,
  Other,
}
