export enum SeasonArenaType {
  /** How the player stands has changed. */
  InfoUpdate,
  /** Others can be attacked now. */
  ChalListUpdate,
}
