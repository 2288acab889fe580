/** Things that a guide step can forbid a screen to do while the step is running. */
export enum GuideLockTypes {
  CrystalViewRoll = 1,
}
