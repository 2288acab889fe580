/** How finely a skeletal animation is drawn. */
export enum MODEL_QUALITY {
  NORMAL = 1,
  LOW = 2,
  HIGH = 3,
}

/** The names of a character's animations. */
export const ROLE_ACTION = {
  /** Stands and waits. */
  DJ: 'daiji',
  /** Attacks. */
  GJ: 'gongji',
  /** Runs. */
  PB: 'paobu',
  /** Charges, which only a leader does. */
  PB2: 'paobu2',
  /** Uses a skill. */
  JN: 'jineng',
  /** Is hit. */
  SJ: 'shouji',
  /** Falls. */
  SW: 'siwang',
  /** Cheers. */
  QZ: 'qingzhu',
} as const;

/** What a character can do on top of an animation: each goes onto the second track. */
export const ROLE_POSE = {
  /** Laughs. */
  XIAO: 'xiao',
  /** Has no weapon in its paws. */
  KS: 'kongshou',
  /** Laughs and holds up what it has won. */
  JB: 'jubei',
  /** Pulls at a rope with its teeth. */
  BH: 'bahe',
  /** Is pulled off its feet by one. */
  BL: 'beila',
  /** Hangs by both paws. */
  GZ: 'guazhe',
} as const;

/** What a dog does behind a counter. */
export const ROLE_JOB = {
  /** Works, without the paw that he works with. */
  GZ: 'gongzuo',
  /** That paw alone, to be shown before the counter. */
  SZ: 'shouzhao',
  /** Naps. */
  DD: 'dadun',
} as const;
