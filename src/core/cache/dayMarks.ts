import { dayOf } from '#define/days';
import { TimerManager } from '../time/TimerManager';
import { UserCacheMgr } from './UserCacheMgr';

const getServerDay = (): number => dayOf(TimerManager.Ins.getServerTime());

/** Remembers until the end of the server's day that the player has seen something. */
export const markToday = (key: string): void => UserCacheMgr.Ins.saveBaseTypeData(key, getServerDay());

export const isMarkedToday = (key: string): boolean => UserCacheMgr.Ins.getData<number>(key) === getServerDay();
