import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** The module that must be unlocked for an entrance; the others are always open. */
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
