/** The pages of the panel. */
export enum CommonRankAndRewardPanelViewType {
  /** Who stands where. */
  RANK,
  /** What each place pays. */
  REWARD,
  /** What is paid for something else than a place. */
  SHOW_REWARD,
}

/** Where a value is written. */
export enum RankItemShowType {
  /** On the podium. */
  Top3,
  /** In a row. */
  Normal,
}
