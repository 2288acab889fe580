import { TimerManager } from '#core/time/TimerManager';
import { ACTIVITY_ENTRANCE_MODULE } from '#define/Entrance';
import { findSingleton } from '#extension/base/singleton';
import type { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { FOREVER } from '#rules/activities/runs';
import type { ActivityInfo, DataOf } from '#rules/activities/types';
import { toView } from '../common/HomeButton';

/** What others ask of activities. Whatever the server has not told of is missing. */
export interface Activities {
  isOpen(code: number): boolean;
  getInfo<C extends Activity>(code: C): ActivityInfo<C> | undefined;
  getData<C extends Activity>(code: C): DataOf<C> | undefined;
  getActivityImgByEntrance(entrance: number): { readonly length: number };
  getActivityEndDt(code: number): number;
  openViewByCode(code: number, data?: unknown): void;
}

const noActivities: Activities = {
  isOpen: () => false,
  getInfo: () => undefined,
  getData: () => undefined,
  getActivityImgByEntrance: () => [],
  getActivityEndDt: () => 0,
  openViewByCode: () => {},
};

export const activities = (): Activities => findSingleton<Activities>('ActivityModule') ?? noActivities;

export const isOpen = (code: Activity) => (): boolean => activities().isOpen(code);

/** A rule that asks only while the activity is open and the player's data are there. */
export const isOpenWith =
  <C extends Activity>(code: C, hasMore: (data: DataOf<C>, info: ActivityInfo<C>) => boolean) =>
  (): boolean => {
    const data = activities().getData(code);
    const info = activities().getInfo(code);
    return data !== undefined && info !== undefined && activities().isOpen(code) && hasMore(data, info);
  };

/** Seconds until an activity ends; 0 if it has no end. */
export const timeLeft = (code: Activity) => (): number => {
  const endDt = activities().getActivityEndDt(code);
  return endDt < FOREVER ? endDt - TimerManager.Ins.getServerTime() : 0;
};

/** For a button that opens the page of an activity. */
export const toActivity = (code: Activity, data?: unknown) => ({
  clickFunc: () => activities().openViewByCode(code, data),
});

/** For a button that opens a group of activities. */
export const toEntrance = (entrance: number) => ({
  ...toView('ActEntranceView', { entrance }),
  unlockModule: ACTIVITY_ENTRANCE_MODULE[entrance],
  isOpenFunc: () => activities().getActivityImgByEntrance(entrance).length > 0,
});
