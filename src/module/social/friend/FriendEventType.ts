import type { Events } from '#extension/event/withEvents';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export enum FriendEventType {
  /** One of the lists of players has changed, or what they give one another. */
  INFO_UPDATE,
  CAN_UPDATE,
  CAN_RECORD_UPDATE,
  POWER_INFO_UPDATE,
  /** Others whom the player can catch. */
  S_PET_INFO_UPDATE,
}

export type FriendEvents = Events<FriendEventType>;

/** A friend, somebody who asks, or somebody to ask. */
export interface FriendEntry {
  readonly baseInfo?: BaseInfo_GameDef_S2C;
}
