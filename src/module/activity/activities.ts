import { TimerManager } from '#core/time/TimerManager';
import { ACTIVITY_ENTRANCE_MODULE } from '#define/Entrance';
import { findSingleton } from '#extension/base/singleton';
import type { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { FOREVER } from '#rules/activities/runs';
import type { ActivityInfo, DataOf } from '#rules/activities/types';
import { viewButton } from '../common/HomeButton';

/**
 * Functions of the activity feature for other features. `getInfo` and `getData` return undefined for activities that
 * the player doesn't have.
 */
export interface Activities {
  isOpen(code: number): boolean;
  getInfo<C extends Activity>(code: C): ActivityInfo<C> | undefined;
  getData<C extends Activity>(code: C): DataOf<C> | undefined;
  getActivityImgByEntrance(entrance: number): { readonly length: number };
  getActivityEndDt(code: number): number;
  openViewByCode(code: number, data?: unknown): void;
}

const emptyActivities: Activities = {
  isOpen: () => false,
  getInfo: () => undefined,
  getData: () => undefined,
  getActivityImgByEntrance: () => [],
  getActivityEndDt: () => 0,
  openViewByCode: () => {},
};

export const activities = (): Activities => findSingleton<Activities>('ActivityModule') ?? emptyActivities;

export const isOpen = (code: Activity) => (): boolean => activities().isOpen(code);

/** Returns a condition that is true if the activity is open, its data are loaded and `extraCondition` is true. */
export const isOpenWith =
  <C extends Activity>(code: C, extraCondition: (data: DataOf<C>, info: ActivityInfo<C>) => boolean) =>
  (): boolean => {
    const data = activities().getData(code);
    const info = activities().getInfo(code);
    return data !== undefined && info !== undefined && activities().isOpen(code) && extraCondition(data, info);
  };

/** Returns a function that gives the seconds until an activity ends, or 0 if it has no end. */
export const timeLeft = (code: Activity) => (): number => {
  const endDt = activities().getActivityEndDt(code);
  return endDt < FOREVER ? endDt - TimerManager.Ins.getServerTime() : 0;
};

/** Properties of a button that opens the page of an activity. */
export const activityButtonProps = (code: Activity, data?: unknown) => ({
  clickFunc: () => activities().openViewByCode(code, data),
});

/** Properties of a button that opens a group of activities. */
export const activityGroupButtonProps = (entrance: number) => ({
  ...viewButton('ActEntranceView', { entrance }),
  unlockModule: ACTIVITY_ENTRANCE_MODULE[entrance],
  isOpenFunc: () => activities().getActivityImgByEntrance(entrance).length > 0,
});
