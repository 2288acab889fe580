/** What a screen leaves alone while a step with that lock runs. */
export enum GuideLockTypes {
  CrystalViewRoll = 1,
}
