/** Actions of screens that a guide step can block while the step is running. */
export enum GuideLockTypes {
  CrystalViewRoll = 1,
}
