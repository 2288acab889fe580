/** State of a can, as the player sees it. Lists of cans are sorted in this order. */
export enum FriendCanType {
  /** Occupied by the player. */
  OCCUPIED,
  OCCUPABLE,
  /** Occupied by another player; can be taken over. */
  SNATCH,
  /** The owner's next can, which hasn't appeared yet. */
  NEXT_TIME,
}

/** Reasons why a player isn't able to occupy a can, with the message for each reason. */
export const CAN_OBSTACLES = {
  NoCan: '没有可以占领的罐头',
  Ripe: '午时已到，不可抢夺',
  Changed: '该罐头已不见了！',
  ThreeCans: '已占领满3个罐头',
  SameLevel: '已占领同等级罐头',
  ClosedLevel: '这种罐头还没有解锁',
  NoPower: '体力不足',
} as const;
export type CanObstacle = keyof typeof CAN_OBSTACLES;
