import { CrystalTowerTargetLO } from './tables/challenge';

/** Returns the target with the number `grade`, from 1. After the last target, the last one is repeated. */
export const crystalTargetOf = (grade: number): CrystalTowerTargetLO | undefined =>
  CrystalTowerTargetLO.get(Math.min(grade, CrystalTowerTargetLO.store.getValues().length));
