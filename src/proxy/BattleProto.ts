/** Kinds of fights. */
export enum EBattleType_Battle_Enum {
  EBattleTypeTest = 1,
  EBattleTypeGuide = 2,
  EBattleTypePvP = 3,
  /** A replay. */
  EBattleTypeBattleBack = 4,
  EBattleTypeRisk = 5,
  EBattleTypeExtremeBattle = 7,
  EBattleTypeDailyFortress = 8,
  EBattleTypeAbyssLair = 9,
  EBattleTypeChampion = 10,
  EBattleTypeArena = 11,
  EBattleTypeGuildTranscript = 12,
  EBattleTypeEliteArena = 13,
  EBattleTypeHeroChallenge2 = 15,
  EBattleTypeFairyland = 16,
  EBattleTypeMimesis = 22,
  /** The idle campaign, whose fights the client decides. */
  EBattleTypeHangUpSystem = 23,
  EBattleTypeSeasonArena = 24,
  EBattleTypeTrialBoss = 25,
  EBattleTypeFriend = 26,
  EBattleTypeFriendCan = 27,
  EBattleTypeCanyon = 28,
  EBattleTypeGuildWar = 29,
  EBattleTypeServerBoss = 30,
  EBattleTypeServerArena = 31,
}

/** How a fight ended for the attacking side. */
export enum EBattleResult_Battle_Enum {
  EBattleResultWin = 1,
  EBattleResultLose = 2,
  EBattleResultDraw = 3,
}

export enum EBattleSide_Battle_Enum {
  EBattleSideAttack = 1,
  EBattleSideDefence = 2,
}

/** Bits of a result's `status`. */
export enum EEffectStatus_Battle_Enum {
  Crit = 0,
}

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
