/** States of list rows with rewards or offers. Lists are sorted in this order. */
export enum REWARD_STATUS {
  AVAILABLE = 1,
  CANBUY,
  /** The player must make a payment first. */
  GO_RECHARGE,
  UNAVAILABLE,
  /** Locked, because the previous offer wasn't bought. */
  FADE_AVAILABLE,
  HASBUY,
  RECEIVED,
}
