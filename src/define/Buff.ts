/** Position on a unit where the effect of a buff is shown. */
export enum BuffEffectPosition {
  Head = 1,
  Body = 2,
  Feet = 3,
}
