/** What widgets hear of a single unit. */
export enum BattleWidgetEvents {
  /** Its life, anger or shield. */
  LifeChanged = 0,
  /** Heard again with each further blow on the fallen. */
  Die = 1,
}
