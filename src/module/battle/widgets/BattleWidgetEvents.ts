/** Events of a single unit. */
export enum BattleWidgetEvents {
  /** The unit's life, anger or shield has changed. */
  LifeChanged = 0,
  /** Sent again with each further hit on a dead unit. */
  Die = 1,
}
