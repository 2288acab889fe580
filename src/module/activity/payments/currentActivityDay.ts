import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';

/** Current day of a run, from 1. Each day begins at the time of day at which the run began. */
export const currentActivityDay = (startDt = 0): number =>
  Math.floor((TimerManager.Ins.getServerTime() - startDt) / DAY) + 1;
