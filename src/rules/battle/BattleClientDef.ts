/** Flags for the parts of a unit's model that must be updated. */
export enum BattleUpdateFlowFlag {
  POSITION = 1,
  UI_INFO = 2,
  MODLE = 4,
  BUFF = 8,
  VISIBLE = 16,
  LAYER = 32,
  COLOR = 64,
  ALL = 127,
}

export const BATTLE_MAX_SPEED_RATE = 2;
export const BATTLE_DEFAULT_TIME_SCALE = 1.2;
export const BATTLE_BOSS_SCALE = 1.5;
export const BATTLE_NORMAL_SCALE = 1;
/** Scale of the player's leader, who stands behind the heroes and therefore looks smaller. */
export const BATTLE_LEADER_SCALE = 0.76;
/** Height above a unit's feet at which hits land. A unit that is thrown turns around this point. */
export const HIT_HEIGHT = 62;
/** Camera shake for a heavy hit: seconds, amplitude, count, fading. */
export const HEAVY_SHAKE = [0.12, 6, 2, 1] as const;

/** Entity id of the torch with which the player attacks by tapping in the campaign. */
export const AI_TORCH_ENTITY_ID = 1197;
/** Slot of a player's leader, who fights beside the heroes. */
export const SUMMONER_SLOT = 96;
/** Id of the first skill, which is the same for every torch. */
export const AI_TORCH_ENTITY_SKILL_ID = 1000;

export enum BattleAIEntityStatusFlag {
  DIZZINESS = 1,
  SILENCE = 2,
  FROZEN = 4,
  IMPRISONED = 16,
}

/** Masks for the status flags. Each one combines the flags that prevent a kind of action. */
export enum BattleAIEntityStatus {
  NORMAL = 0,
  NO_ATTACK = 13,
  NO_SKILL = 7,
  NO_NORMAL = 16,
}

/** Modes of fights that the client simulates. */
export enum BattleAIMode {
  /** The player fights without heroes, by tapping. */
  ONLY_TORCH = 1,
  /** The player has no heroes yet. */
  GUIDE = 2,
  NORMAL = 3,
}

export enum BattleEntityType {
  HERO = 1,
  TORCH = 2,
  SUMMONER = 3,
}

/** Ways in which the two sides enter the scene. The `enterScene` node uses the same numbers. */
export enum BattleEnterSceneType {
  Normal = 0,
  LeftStand_RightMove = 1,
  LeftMove_RightDown = 2,
  LeftMove_RightStand = 3,
  LeftMove_RightMove = 4,
}

export enum BattleUserCmdType {
  TORCH_ATTACK = 0,
  TORCH_ATTACK_CHANGED = 1,
}

export enum BattleCampTypes {
  None = 0,
  Left = 1,
  Right = 2,
  All = 3,
}
