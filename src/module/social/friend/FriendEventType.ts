import type { Events } from '#extension/event/listening';
import type { ChalPetPlayerR_Friend_S2C } from '#proxy/FriendProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export enum FriendEventType {
  /** One of the lists of players has changed, or what they give one another. */
  INFO_UPDATE,
  CAN_UPDATE,
  CAN_RECORD_UPDATE,
  POWER_INFO_UPDATE,
  /** Others whom the player can catch. */
  S_PET_INFO_UPDATE,
  /** He has fought for one of them. */
  PET_CHALLENGED,
}

export type FriendEvents = Events<
  FriendEventType,
  { [FriendEventType.PET_CHALLENGED]: [answer: ChalPetPlayerR_Friend_S2C] }
>;

/** A friend, somebody who asks, or somebody to ask. */
export interface FriendEntry {
  readonly baseInfo?: BaseInfo_GameDef_S2C;
}
