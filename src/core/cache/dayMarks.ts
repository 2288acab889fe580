import { dayOf } from '#define/days';
import { TimerManager } from '../time/TimerManager';
import { UserCacheMgr } from './UserCacheMgr';

const getServerDay = (): number => dayOf(TimerManager.Ins.getServerTime());

/** Remembers for the rest of the server's day that something was shown to the player, or seen by them. */
export const markToday = (key: string): void => UserCacheMgr.Ins.saveBaseTypeData(key, getServerDay());

export const isMarkedToday = (key: string): boolean => UserCacheMgr.Ins.getData<number>(key) === getServerDay();
