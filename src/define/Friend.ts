/** How a can stands for a player. Lists go by this order. */
export enum FriendCanType {
  /** The player occupies it. */
  OCCUPIED,
  OCCUPABLE,
  /** Somebody else occupies it, and it can be grabbed. */
  SNATCH,
  /** The owner's next one, which has still to come. */
  NEXT_TIME,
}

/** Why a player can't take a can, with the words that he reads. */
export const CAN_TROUBLES = {
  NoCan: '没有可以占领的罐头',
  Ripe: '午时已到，不可抢夺',
  Changed: '该罐头已不见了！',
  ThreeCans: '已占领满3个罐头',
  SameLevel: '已占领同等级罐头',
  ClosedLevel: '这种罐头还没有解锁',
  NoPower: '体力不足',
} as const;
export type CanTrouble = keyof typeof CAN_TROUBLES;
