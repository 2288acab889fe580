/*
 * Numbers the player events and ties them to the arguments that their listeners get. PlayerModule
 * dispatches events such as ExpUpdate without arguments, so listeners read the new state from the
 * module.
 */
import type { Events } from '#extension/event/withEvents';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import type * as Proto from '#proxy/PlayerInfoProto';
export enum PlayerModuleEventType {
  ExpUpdate = 0,
  LevelUp = 1,
  VipExpUpdate = 2,
  VipLevelUpdate = 3,
  onPublicPlayerInfoR = 4,
  onMutilPublicPlayerInfoR = 5,
  onGetPublicPlayerDetailInfoR = 6,
  onGetPublicPlayerMasterInfoR = 7,
  onGetPublicPlayerMastersRResponse = 8,
  PlayerInfoUpdate = 9,
  /** A new day has begun on the server. */
  OnNewDayPush = 10,
  /**
   * Sent when fightCap differs from an earlier value above 0. A change from 0 to 500 therefore
   * causes only PlayerInfoUpdate.
   */
  PlayerFightUpdate = 11,
  LevelUpRewardPush = 12,
  GetBasePlayerInfoRResponse = 13,
  BindPhoneStatusUpdate = 14,
  /** A friend was added or removed. */
  FriendshipUpdate = 15,
}

export type PlayerEvents = Events<
  PlayerModuleEventType,
  {
    /**
     * `extra` is what the caller handed to getPublicPlayerData. It is unknown here, so a listener
     * has to narrow it before use.
     */
    [PlayerModuleEventType.onPublicPlayerInfoR]: [player: Proto.PublicPlayerInfo_PlayerInfo_S2C, extra: unknown];
    [PlayerModuleEventType.onMutilPublicPlayerInfoR]: [
      players: Proto.GetMultiBasePlayerInfosR_PlayerInfo_S2C['baseInfos'],
    ];
    [PlayerModuleEventType.onGetPublicPlayerDetailInfoR]: [
      player: Proto.PublicPlayerDetailInfo_PlayerInfo_S2C,
      ...cache: CacheArgs,
    ];
    [PlayerModuleEventType.onGetPublicPlayerMasterInfoR]: [
      answer: Proto.GetPublicPlayerMasterR_PlayerInfo_S2C,
      ...cache: CacheArgs,
    ];
    [PlayerModuleEventType.onGetPublicPlayerMastersRResponse]: [
      masters: Proto.GetPublicPlayerMastersR_PlayerInfo_S2C['masters'],
    ];
    [PlayerModuleEventType.FriendshipUpdate]: [playerId: number];
    /**
     * PlayerModule.onLevelUpRewardPush destructures this tuple as its second parameter, after the
     * event type.
     */
    [PlayerModuleEventType.LevelUpRewardPush]: [message: Proto.LevelUpRewardP_PlayerInfo_S2C];
    [PlayerModuleEventType.GetBasePlayerInfoRResponse]: [player: Proto.GetBasePlayerInfoR_PlayerInfo_S2C['baseInfo']];
  }
>;
