import type { Events } from '#extension/event/withEvents';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export enum FriendEventType {
  /** The friends, requests, recommendations, gifts or black list have changed. */
  INFO_UPDATE,
  CAN_UPDATE,
  CAN_RECORD_UPDATE,
  POWER_INFO_UPDATE,
  /** The list of players who can be captured as pets has changed. */
  S_PET_INFO_UPDATE,
}

export type FriendEvents = Events<FriendEventType>;

/** A player in one of the lists: friends, requests, recommendations or black list. */
export interface FriendEntry {
  readonly baseInfo?: BaseInfo_GameDef_S2C;
}
