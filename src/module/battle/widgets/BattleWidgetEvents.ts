/** Events of a single unit. */
export enum BattleWidgetEvents {
  /** The unit's life, anger or shield has changed. */
  LifeChanged = 0,
  /** The unit has died. Sent again with each further hit on the dead unit. */
  Die = 1,
}
