/** The parts of a unit that its model has to draw again. */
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
/** The player's leader stands behind his pack, and so looks smaller. */
export const BATTLE_LEADER_SCALE = 0.76;
/** So high above a fighter's feet blows land; around there it turns when it is thrown. */
export const CHEST = 62;
/** How the camera shakes for a heavy blow: seconds, amplitude, count, fading. */
export const HEAVY_SHAKE = [0.12, 6, 2, 1] as const;

/** The torch that the player fires by tapping in the campaign. */
export const AI_TORCH_ENTITY_ID = 1197;
export const AI_CANYON_ENTITY_ID = 1198;
/** The slot of a player's leader who fights beside his pack. */
export const SUMMONER_SLOT = 96;
/** The first skill of every torch. */
export const AI_TORCH_ENTITY_SKILL_ID = 1000;

export enum BattleAIEntityStatusFlag {
  DIZZINESS = 1,
  SILENCE = 2,
  FROZEN = 4,
  IMPRISONED = 16,
}

/** Masks over the flags: what a unit under them can't do. */
export enum BattleAIEntityStatus {
  NORMAL = 0,
  NO_ATTACK = 13,
  NO_SKILL = 7,
  NO_NORMAL = 16,
}

/** What decides a fight of the client. */
export enum BattleAIMode {
  /** The player fights alone. */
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

/** How the fighters come on; the numbers are those of the entrance. */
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
