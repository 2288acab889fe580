/** Things that a screen must not do while a step with this lock runs. */
export enum GuideLockTypes {
  CrystalViewRoll = 1,
}
