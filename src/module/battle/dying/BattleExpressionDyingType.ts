/** How the fallen leave the field. */
export enum BattleExpressionDyingType {
  /** It bursts. */
  Burst = 2,
  /** It fades away. */
  Fade = 3,
  /** It falls, and its soul flies off. */
  Fall = 4,
}
