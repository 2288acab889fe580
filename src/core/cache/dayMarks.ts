import { dayOf } from '#define/days';
import { TimerManager } from '../time/TimerManager';
import { UserCacheMgr } from './UserCacheMgr';

const today = (): number => dayOf(TimerManager.Ins.getServerTime());

/** For the rest of the server's day the device remembers that something was shown to the player, or seen by him. */
export const markToday = (key: string): void => UserCacheMgr.Ins.saveBaseTypeData(key, today());

export const isMarkedToday = (key: string): boolean => UserCacheMgr.Ins.getData<number>(key) === today();
