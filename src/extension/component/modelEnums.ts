/** Quality of the textures of a skeletal animation. */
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
  /** Runs at full speed. Only leaders have this animation. */
  PB2: 'paobu2',
  /** Uses a skill. */
  JN: 'jineng',
  /** Is hit. */
  SJ: 'shouji',
  /** Falls down after a defeat. */
  SW: 'siwang',
  /** Cheers. */
  QZ: 'qingzhu',
} as const;

/** Animations that are played on top of another one, on the skeleton's second track. */
export const ROLE_POSE = {
  /** Laughs. */
  LAUGH: 'xiao',
  /** Has no weapon in its paws. */
  EMPTY_PAWS: 'kongshou',
  /** Laughs and holds up what it has won. */
  HOLD_UP_PRIZE: 'jubei',
  /** Pulls at a rope with its teeth. */
  PULL_ROPE: 'bahe',
  /** Is pulled off its feet by a rope. */
  PULLED_BY_ROPE: 'beila',
  /** Hangs by both paws. */
  HANG: 'guazhe',
} as const;

/** Animations of a dog behind a counter. */
export const ROLE_JOB = {
  /** Works. The working paw is missing, because `WORKING_PAW` draws it separately. */
  WORK: 'gongzuo',
  /** Only the working paw, which is drawn in front of the counter. */
  WORKING_PAW: 'shouzhao',
  /** Naps. */
  NAP: 'dadun',
} as const;
