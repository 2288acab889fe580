import type { GrowthStep } from '#config/growth/GrowthStep';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';

/**
 * Whether a step can be taken now. If not, tells the player why and opens a panel that helps. `capWords` is the message
 * when the leader's rank limits the level.
 */
export function canTakeStep({ kind, cost, isBlocked }: GrowthStep, capWords: string): boolean {
  if (isBlocked) {
    PopMgr.Ins.showReason(capWords);
    JumpMgr.Ins.jumpTo('SummonerMainPanel');
    return false;
  }
  return kind !== 'none' && EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel);
}
