import type { ItemLoader } from '#component/item/entities';
import type { RewardList } from '#config/schema/entities';
import type { Events } from '#extension/event/withEvents';

export enum CommonModuleEventType {
  CloseCommonRewardView,
  OndCommonRewardItemAdd,
  BlockTouchEvent,
  ItemAccessJump,
  OnClickBattleStatisticItem,
  RefreshCommonEntranceView,
  UnlockTypeUpdate,
  /** The player has switched to another main screen. */
  MainStateUpdate,
}

export type CommonEvents = Events<
  CommonModuleEventType,
  {
    [CommonModuleEventType.OndCommonRewardItemAdd]: [rewards: RewardList];
    [CommonModuleEventType.OnClickBattleStatisticItem]: [hero: ItemLoader];
    [CommonModuleEventType.BlockTouchEvent]: [isBlocked: boolean, tip?: string];
  }
>;
