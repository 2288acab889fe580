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
  /** The server has begun a new day. */
  OnNewDayPush = 10,
  PlayerFightUpdate = 11,
  LevelUpRewardPush = 12,
  GetBasePlayerInfoRResponse = 13,
  BindPhoneStatusUpdate = 14,
}
