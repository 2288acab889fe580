import { HOUR } from './Time';

/** The two toy machines, by their `code` in messages and their `type` in tables. */
export enum ToyMachineType {
  Common = 1,
  Senior = 2,
}

/** Maximum number of grabs at once. */
export const MAX_GRABS = 10;
/** Number of grabs at the senior machine after which a toy of orange quality or better is guaranteed. */
export const GUARANTEED_GRAB_INTERVAL = 10;
/** Seconds between two free grabs at the common machine. */
export const FREE_GRAB_INTERVAL = 4 * HOUR;
