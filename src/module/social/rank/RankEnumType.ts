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
  /** On a seat of the top three. */
  Top3,
  /** In a list row. */
  Normal,
}
