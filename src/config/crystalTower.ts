import { CrystalTowerTargetLO } from './tables/challenge';

/** Returns reward number `grade` of the crystal tower, starting at 1. Higher numbers return the last reward. */
export const crystalTargetOf = (grade: number): CrystalTowerTargetLO | undefined =>
  CrystalTowerTargetLO.get(Math.min(grade, CrystalTowerTargetLO.store.getValues().length));
