import { EntityDataLoader } from './EntityDataLoader';

/** Amount that the player has of an entity. */
export const ownedAmount = ([type, code]: readonly [type: number, code: number, num?: number]): number =>
  EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.hasNum ?? 0;
