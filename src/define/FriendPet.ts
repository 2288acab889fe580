/** Reasons why a player can't catch a pet, with the message for each. */
export const CAPTURE_OBSTACLES = {
  Locked: '通关更多关卡后才能抓捕萌宠',
  NoKennel: '萌宠位置已满',
  NoPower: '体力不足',
  NoTry: '今日抓捕次数已用完',
  Oneself: '再香的蛋糕也骗不了自己',
  GuestLocked: '对方尚未解锁萌宠功能',
  OwnPet: 'TA已经在为你打工了',
  Blocked: '对方不想被打扰',
  TooFar: 'TA走得太远了，闻不到你的蛋糕',
  Resting: 'TA刚刚下班，让TA休息一会儿吧',
} as const;
export type CaptureObstacle = keyof typeof CAPTURE_OBSTACLES;
