/** How a dead unit disappears from the field. */
export enum BattleExpressionDyingType {
  Burst = 2,
  Fade = 3,
  /** The unit falls, and its soul flies off. */
  Fall = 4,
}
