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

/**
 * The one numbering of attributes: tables, messages, buffs and fights use it. Types 1 to 5 are points and stored in hundredths;
 * all others are shares and stored in ten-thousandths. 5 + n is a share of attribute n (7 with 800: life + 8%), and 1000 + n
 * is attribute n for the whole team.
 */
export enum EAttrType_Battle_Enum {
  Atk = 1,
  Life = 2,
  Defence = 3,
  Speed = 4,
  Anger = 5,
  AtkShare = 6,
  LifeShare = 7,
  DefenceShare = 8,
  SpeedShare = 9,
  AngerShare = 10,
  Crit = 11,
  CritHurt = 12,
  Tough = 13,
  Hit = 14,
  Miss = 15,
  Hurt = 16,
  FreeHurt = 17,
  Precise = 18,
  Parry = 19,
  ParryCoff = 20,
  FreeControl = 21,
  ArmorBreak = 22,
  SockBlood = 23,
  AntiInjury = 24,
  Crue = 25,
  BeCrue = 26,
  SkillHurt = 27,
  BeSkillHurt = 28,
  SkillHurtAdd = 29,
  SkillHurtFree = 30,
  FreeHurtRate2 = 32,
  BuffControl = 33,
  Tenacity = 34,
  HurtRate2 = 35,
  FinalHurtAdd = 36,
  FinalFreeHurt = 37,
  AngerSkillHurt = 38,
  CritHurtFree = 39,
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
