import type { GrowthStep } from '#config/growth/GrowthStep';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';

/**
 * Whether the upgrade can be made now. If not, tells the player why and opens a panel that helps. `rankLimitMessage` is
 * shown when the leader's rank limits the level.
 */
export function canUpgradeNow({ kind, cost, isBlocked }: GrowthStep, rankLimitMessage: string): boolean {
  if (isBlocked) {
    PopMgr.Ins.showReason(rankLimitMessage);
    JumpMgr.Ins.jumpTo('SummonerMainPanel');
    return false;
  }
  return kind !== 'none' && EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel);
}
