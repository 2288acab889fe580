import { EntityDataLoader } from './EntityDataLoader';

/** How much of something the player has. */
export const ownedOf = ([type, code]: readonly [type: number, code: number, num?: number]): number =>
  EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.hasNum ?? 0;
