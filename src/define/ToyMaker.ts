import { HOUR } from './Time';

/** The two machines, by their `code` in messages and their `type` in tables. */
export enum ToyMachineType {
  Common = 1,
  Senior = 2,
}

/** Maximum number of grabs at once. */
export const MAX_GRABS = 10;
/** At the senior machine, every grab with a multiple of this number gives an orange toy or a better one. */
export const GUARANTEED_GRAB_INTERVAL = 10;
/** Seconds between two free grabs at the common machine. */
export const FREE_GRAB_INTERVAL = 4 * HOUR;
