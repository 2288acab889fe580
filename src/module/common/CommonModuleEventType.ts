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
  /** Another main screen is chosen. */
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
