/** How a skill is used: the `action` column of the skill table. */
export enum ESkillActionType_Battle_Enum {
  Passive = 0,
  Normal = 1,
  Action = 2,
}

/** Whose units a skill effect can reach. */
export enum ETargetType_Battle_Enum {
  Self = 1,
  Ally = 2,
  Enemy = 3,
}

/** Which of them it picks. */
export enum EHurtTargetType_Battle_Enum {
  Random = 1,
  Front = 2,
  LowestLife = 3,
}

/** What the number of a skill effect is taken from. */
export enum BattleNumberSource_Battle_Enum {
  AtkP = 1,
  /** The life that the target has lost. */
  TMLife = 2,
}

/** Kinds of buffs: 1000 + n raises attribute n, 2000 + n lowers it. */
export enum EBuffType_Battle_Enum {
  Benumb = 1,
  Firing = 6,
  Posioned = 8,
  Frozen = 10,
  AttackAdd = 1001,
  DefenceAdd = 1003,
}
