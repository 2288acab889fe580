import { TimerManager } from '#core/time/TimerManager';
import { ACTIVITY_ENTRANCE_MODULE } from '#define/Entrance';
import { findSingleton } from '#extension/base/singleton';
import type { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { toView } from '../common/HomeButton';

/** How the server describes an activity. */
export interface ActivityInfo {
  /** Epoch seconds. */
  readonly endDt?: number;
  /** JSON. */
  readonly content?: string;
  readonly config?: readonly unknown[];
}

/** How far the player is in an activity; each activity has fields of its own. */
export interface ActivityData {
  readonly targeted?: unknown;
}

/** What others ask of activities. Whatever the server has not told of is missing. */
export interface Activities {
  isOpen(code: number): boolean;
  getInfo(code: number): ActivityInfo | undefined;
  getData(code: number): ActivityData | undefined;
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

/** Seconds until an activity ends. */
export const timeLeft = (code: Activity) => (): number =>
  activities().getActivityEndDt(code) - TimerManager.Ins.getServerTime();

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
