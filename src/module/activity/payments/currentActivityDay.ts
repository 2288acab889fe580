import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';

/**
 * Returns the current day of an activity's run, from 1. If the run began at 10:00, each of its days begins at 10:00.
 */
export const currentActivityDay = (startDt = 0): number =>
  Math.floor((TimerManager.Ins.getServerTime() - startDt) / DAY) + 1;
