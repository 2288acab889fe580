import { CrystalTowerTargetLO } from './tables/challenge';

/** What points reach next after so many claimed targets, counted from 1; the last one comes again and again. */
export const targetOf = (grade: number): CrystalTowerTargetLO | undefined =>
  CrystalTowerTargetLO.get(Math.min(grade, CrystalTowerTargetLO.store.getValues().length));
