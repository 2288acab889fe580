import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';

/** The day of a run that it is now. It begins when the run did. */
export const dayOfRun = (startDt = 0): number => Math.floor((TimerManager.Ins.getServerTime() - startDt) / DAY) + 1;
