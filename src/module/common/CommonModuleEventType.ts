export enum CommonModuleEventType {
  CloseCommonRewardView,
  OndCommonRewardItemAdd,
  BlockTouchEvent,
  ItemAccessJump,
  OnClickBattleStatisticItem,
  RefreshCommonEntranceView,
  UnlockTypeUpdate,
  /** Another main screen is chosen. */
  MainStateUpdate,
}
