import type { GrowthStep } from '#config/growth/GrowthStep';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';

/** Whether a step can be taken now. If not, the player hears why, and is led to what helps; `capWords` tell of the leader's cap. */
export function canTakeStep({ kind, cost, isBlocked }: GrowthStep, capWords: string): boolean {
  if (isBlocked) {
    PopMgr.Ins.refuse(capWords);
    JumpMgr.Ins.jumpTo('SummonerMainPanel');
    return false;
  }
  return kind !== 'none' && EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel);
}
