export enum SeasonArenaType {
  /** The player's rank, points or number of fights may have changed. */
  InfoUpdate,
  /** The rivals, or the points to gain from them, have changed. */
  ChalListUpdate,
}
