import { CrystalTowerTargetLO } from './tables/challenge';

/**
 * Returns reward number `grade` of the crystal tower; the first one is number 1. If `grade` is too high, returns the
 * last reward.
 */
export const crystalTargetOf = (grade: number): CrystalTowerTargetLO | undefined =>
  CrystalTowerTargetLO.get(Math.min(grade, CrystalTowerTargetLO.store.getValues().length));
