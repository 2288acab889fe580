/** States of rows that offer something. Lists show the rows in this order. */
export enum REWARD_STATUS {
  AVAILABLE = 1,
  CANBUY,
  /** A recharge is needed first. */
  GO_RECHARGE,
  UNAVAILABLE,
  /** The offer before it was not bought. */
  FADE_AVAILABLE,
  HASBUY,
  RECEIVED,
}

export const TaskStatus = { UNDONE: 0, DONE: 1, RECEIVE: 2 } as const;
