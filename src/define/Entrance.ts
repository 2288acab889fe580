import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Groups of activities on the home screen. */
export const ACTIVITY_ENTRANCE = { FIX: 1, CYCLE: 2, HEFU: 3, NATIONALDAY: 4, COUNTDOWNACT: 5 } as const;

/** Module that must be unlocked for an entrance. Entrances without a module are always open. */
export const ACTIVITY_ENTRANCE_MODULE: Readonly<Record<number, Module>> = {
  [ACTIVITY_ENTRANCE.FIX]: Module.WonderfulActivity,
  [ACTIVITY_ENTRANCE.CYCLE]: Module.TimeLimitActivity,
};

export const CAN_LEVEL_TO_MODULEID: Readonly<Record<number, Module>> = {
  1: Module.CaptureCan1,
  2: Module.CaptureCan2,
  3: Module.CaptureCan3,
  4: Module.CaptureCan4,
  5: Module.CaptureCan5,
};
