import { HOUR } from './Time';

/** The two machines, by their `code` in messages and their `type` in tables. */
export enum ToyMachineType {
  Common = 1,
  Senior = 2,
}

/** So many grabs are one round at most. */
export const MAX_GRABS = 10;
/** Each grab of that number at the senior machine brings an orange toy or a better one. */
export const SURE_GRABS = 10;
/** The common machine offers one grab for free so often, in seconds. */
export const FREE_GRAB_EVERY = 4 * HOUR;
