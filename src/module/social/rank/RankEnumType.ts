/** Types of pages in the panel. */
export enum CommonRankAndRewardPanelViewType {
  /** The ranking itself. */
  RANK,
  /** Rewards for each rank. */
  REWARD,
  /** Rewards for reaching a value, not a rank. */
  SHOW_REWARD,
}

/** Place in which a value is shown. */
export enum RankItemShowType {
  /** The value is shown on the seat of one of the top three players. */
  Top3,
  /** The value is shown in a list row. */
  Normal,
}
