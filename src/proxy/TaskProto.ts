/*
 * Defines the messages by which a client reads task progress, claims rewards and receives progress
 * pushes, plus the enums that number the task lists and counted events. A `_C2S` class is a
 * request, an `R` before `_Task_S2C` marks its response, and a `P` there marks a push without a
 * request. Single tasks, daily and weekly points and the achievement level are separate records
 * that responses, pushes and the module snapshot reuse. Field numbers count within one message
 * only, so the same record has different numbers in different messages.
 */
import { bool, extra, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

/**
 * The `extends` clauses below call `task.message` while the module loads, so this constant must
 * stay above the first message class.
 */
const task = serverModule('Task');

/** Task lists. */
export enum TaskType_Task_Enum {
  /**
   * `Zero` is falsy, so compare a list type with `undefined` to find out whether it was given. The
   * numbers have gaps: 1 and 4 to 10 name no list here.
   */
  Zero = 0,
  Daily = 2,
  Week = 3,
  SecondAchievement = 11,
}

/** How a new value changes the progress of a task. */
export enum TaskUpdateType_Task_Enum {
  /**
   * Also falsy: a truthiness test can't tell `cover` from an absent update type.
   */
  cover = 0,
  Add = 1,
}

/** Conditions that unlock side tasks. */
export enum BranchTaskUnlockType_Task_Enum {
  Level = 1,
}

/** Kinds of events and values that tasks can count, such as hero upgrades. Related kinds have neighbouring numbers. */
export enum TaskSubType_Task_Enum {
  /**
   * Values are written out so that inserting or removing a member never shifts the others. A
   * member without a value would take the previous number plus one. The numbers are unique, so
   * reverse lookup is unambiguous: `TaskSubType_Task_Enum[101]` gives `HeroUpGradeNums`.
   */
  HeroUpGradeNums = 101,
  HeroUpGradeTimes = 102,
  HeroUpSectionNums = 103,
  HeroUpSectionTimes = 104,
  HeroUpStarTimes = 105,
  HeroEquipStarNums = 106,
  HeroEquipNums = 107,
  HeroPutOnPos = 108,
  HeroPutOnFront = 109,
  EquipActivate = 110,
  DecomposeTimes = 111,
  HeroStarNums = 112,
  DecomposeHeroNums = 113,
  HeroEquipColorNums = 114,
  HeroArtifactColorNums = 115,
  HeroStarOne = 116,
  HeroMaxUpGrade = 117,
  HeroEquipPutOnTimes = 118,
  EquipActivateNum = 119,
  HeroEquipUpGradeTimes = 120,
  HeroEquipEnchantTimes = 121,
  TreasureInlayUpGradeTimes = 122,
  HeroArtifactUpGradeTimes = 123,
  EquipUpGradeTimes = 124,
  HeroArtifactPutOnTimes = 125,
  FightCap = 126,
  RoleEquipColorNums = 127,
  RoleEquipPutOnNums = 128,
  ConstellationActivateNum = 129,
  HeroPutOnNum = 130,
  HorseTypeActivatedNum = 131,
  HeroUpExclusiveLevelTimes = 132,
  HorseTotalLevel = 133,
  FashionOrnamentation = 134,
  FashionTypeActivatedNum = 135,
  HorseColorNum = 136,
  HorseStarLevelNum = 137,
  HorseColorStarLevelNum = 138,
  HorseLevelColorNum = 139,
  MaxFashionOrnamentation = 140,
  FashionColorStarLevelNum = 141,
  FashionStarLevelNum = 142,
  FashionColorNum = 143,
  EquipTotalGrade = 144,
  HeroEquipPutOnColorNums = 145,
  SingleHeroMaxFightCap = 146,
  PutOnHeroTotalGrade = 147,
  HeroTotalInitStar = 148,
  HeroSubTypeNum = 149,
  LowerGashaponTimes = 201,
  HighGashaponTimes = 202,
  ArenaChallengeTimes = 203,
  ArenaChallengeRank = 204,
  TeamArenaChallengeTimes = 205,
  TeamArenaChallengeRank = 206,
  ChampionLayer = 207,
  TeamExpeditionSection = 208,
  ExpeditionSection = 209,
  /**
   * There is no member 210, so a reverse lookup of it gives `undefined`. Code that turns numbers
   * into names must allow for such gaps.
   */
  TouchGoldHand = 211,
  GiveFriendTicket = 212,
  ReceiveRiksMineRewards = 213,
  TeamExpeditionTimes = 215,
  ChampionTimes = 216,
  ShopBuyTimes = 217,
  ExpeditionSuccessTimes = 218,
  FriendGashaponHeroStarTimes = 219,
  RaceGashaponTimes = 220,
  JoinGuild = 221,
  CompoundHeroTimes = 222,
  GuildCollectFinishTimes = 224,
  GuildTranscriptTimes = 225,
  GuildBoss = 226,
  AbyssLairStageNo = 229,
  AbyssLairAllStars = 230,
  HangUpLayer = 232,
  HangUpChallengeTimes = 233,
  LoginDayFromServerOpen = 234,
  TeamExpeditionChapter = 235,
  DoneVipTask = 236,
  ServerBossChallengeTimes = 237,
  StormWarJoin = 238,
  ServerBossJoin = 239,
  HuntGroundCatchNum = 240,
  WildBossOwnerSuccessTimes = 242,
  WildBossBattleTimes = 244,
  StormWarBattleTimes = 245,
  FriendGashaponTimes = 246,
  GuildBattleSuccessTimes = 247,
  GuildSkillLearnTimes = 248,
  ManorBattleTimes = 249,
  HuntGroundSetTrapTimes = 250,
  ServerBossKillTimes = 251,
  ChatTimes = 252,
  GuildBattleBattleTimes = 253,
  FriendNum = 254,
  CompoundStarHeroTimes = 255,
  FinishBranchTask = 256,
  CreateAndApplyGuild = 260,
  HangUpEncounterBattleTimes = 262,
  RechargeTimes = 263,
  WchessJoinTimes = 264,
  PetEscortTimes = 265,
  PetRunestoneGEStarNum = 266,
  PetRunestoneStarNum = 267,
  PetRunestoneTypeGEStarNum = 268,
  PetRunestoneTypeStarNum = 269,
  ExclusiveDiffNum = 270,
  ExclusiveMaxLevel = 271,
  ExclusiveActivateNum = 273,
  ExclusiveLevelNum = 274,
  PetSubTypeStarLevel = 276,
  HangUpOrderNum = 277,
  PetChallengeStageNum = 278,
  PetEscortEggTimes = 279,
  PetRunestoneLevelNum = 280,
  PetOverStarNum = 282,
  GuildGiveTimes = 283,
  PeakWarTimes = 284,
  GuildDefenceStage = 285,
  /**
   * Differs from `PetRunestoneLevelNum` (280) only by the final letter, as `ExclusiveLevelNums`
   * (287) does from `ExclusiveLevelNum` (274). The compiler accepts either name, so check the
   * number when you use one.
   */
  PetRunestoneLevelNums = 286,
  ExclusiveLevelNums = 287,
  GuildTranscriptStage = 288,
  PetRunestoneSuitStartNum = 289,
  HighGashaponScore = 290,
  GuildDevoteTimes = 291,
  CrystalTowerOpenTowerBox = 293,
  LoginDay = 294,
  HangUpSystemSection = 295,
  RechargeMoney = 296,
  HangUpSystemClickTimes = 297,
  ReceiveHangUpRewardTimes = 298,
  HangUpSectionRank = 299,
  CrystalTowerGrade = 300,
  VipLevelChange = 301,
  LevelUpTeam = 302,
  GuildLevel = 303,
  ToyMakerEntryTimes = 304,
  SeasonArenaExtraGrade = 305,
  TrialBossTimes = 306,
  FriendInteractTimes = 307,
  ConsumeDiamond = 308,
  HangUpSystemPassSection = 309,
  /**
   * A kind of its own: a comparison with `ToyMakerEntryTimes` (304) doesn't match it.
   */
  ToyMakerEntryTimes2 = 310,
  RiskChatNPC = 401,
  RiskCreeep = 402,
  RiskCollectItem = 403,
  RiskEventFinish = 404,
  RiskLayerNewEnter = 405,
  RiskMultiEventFinish = 406,
  RiskLayerMaxClear = 407,
  RiskMapOpenTimes = 408,
  RiskFinishTask = 409,
  RiskReachPos = 410,
  HangUpBoss = 411,
  QuickBattle = 412,
  MixTask = 501,
  ExtremeBattleStage = 601,
  EliteArenaVote = 620,
  EliteArenaWatchMatch = 621,
  EliteArenaSendMsg = 622,
  EliteArenaVoteSuccess = 623,
  CommentBeLikeMax = 701,
  CommentTimes = 702,
  LikeTimes = 703,
  SmithyTimes = 705,
  ActivityGashapon = 706,
  ActivityGashapon1 = 707,
  ActivityCommonStandard = 709,
  FriendShare = 801,
  FriendCanGet = 802,
  MysticalShopRefreshTime = 901,
  GuildCollectTime = 902,
  HeroArtifactUpStarNum = 903,
  EquipUpGrade = 904,
  PetUpGrade = 905,
  TreasureJewelTotalLevel = 906,
  QuenchceMasterMaxLevel = 907,
  HeroArtifactTotalBaptizeNum = 908,
  HeroStarSubTypeNum = 909,
  QuoraNum = 910,
  ShiShenTask = 912,
  JiuShenTask = 913,
  Achievement = 914,
  LevelUpRole = 1001,
  DrawHorseCard = 1002,
  DrawFashionCard = 1003,
  RoleRiskSkillPutOnNums = 1004,
  RoleChallengeSkillPutOnNums = 1005,
  ActiviytTurntableMake = 1101,
  ActivityMoonCakeGrade = 1102,
  ActivityCutDownTreesReap = 1103,
  ActivityMoonCakeTimes = 1104,
  ActivityFairyFlyingTimes = 1105,
  ActivityGameCommunitySubscribe = 1106,
  ActivityGameCommunityPost = 1107,
  ActivityGameCommunityLike = 1108,
  ActivityGameCommunitySignIn = 1109,
  ActivityGameCommunityComment = 1110,
  LiveStateDuration = 1111,
}

/**
 * State of one task. The record doesn't say which list it belongs to, so a receiver of mixed
 * `changedTasks` has to work that out from `code`. `key` has 64 bits but `targetTimes` only 32, so
 * progress can pass 4294967295 while the target can't.
 */
export class Task_Task_S2C extends task.message({
  code: uint32(1),
  /** Progress of the task. */
  key: uint64(2),
  /** Whether the reward was claimed. */
  isTarget: bool(3),
  targetTimes: uint32(4),
}) {}

/** The player's achievement level. `exp`: points within the level. `levelTargeted`: levels whose reward was claimed. */
export class SecondAchievementTask_Task_S2C extends task.message({
  level: uint32(1),
  exp: uint32(2),
  levelTargeted: repeated(uint32(3)),
}) {}

/**
 * The type argument restricts `type` at compile time only. It is erased at run time, so by itself
 * it doesn't stop a number outside the enum.
 */
export class GetTaskInfo_Task_C2S extends task.message({ type: uint32<TaskType_Task_Enum>(1) }) {}
/**
 * Doesn't repeat the requested `type`, so the caller has to remember which list it asked for.
 */
export class GetTaskInfoR_Task_S2C extends task.message({
  err: int32(1),
  tasks: repeated(record(2, () => Task_Task_S2C)),
}) {}

/**
 * Response fields with the task data that a request has changed. `changedTasks` can contain tasks from any task list.
 */
const updatedTaskFields = {
  changedTasks: extra(repeated(record(10, () => Task_Task_S2C))),
  dailyTask: extra(record(11, () => DailyTask_Task_S2C)),
  weekTask: extra(record(12, () => WeekTask_Task_S2C)),
  secondAchievementTask: extra(record(13, () => SecondAchievementTask_Task_S2C)),
};

/**
 * Needs the list as well as the task's `code`, whereas claiming a whole list needs `type` alone.
 */
export class GetTaskReward_Task_C2S extends task.message({ type: uint32<TaskType_Task_Enum>(1), code: uint32(2) }) {}
/**
 * Uses the numbers 1, 2 and, through the spread, 10 to 13. A new field here must avoid all of
 * them, and a new shared field must avoid 1 and 2 because both claim responses use those. A
 * property written after the spread replaces a shared one with the same name.
 */
export class GetTaskRewardR_Task_S2C extends task.message({
  err: int32(1),
  ...updatedTaskFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Push message with new or changed tasks from any task list. */
export class TaskP_Task_S2C extends task.message({ changedTasks: repeated(record(2, () => Task_Task_S2C)) }) {}

export class GetTaskDone_Task_C2S extends task.message({ code: uint32(1) }) {}
/**
 * Holds only `err`, so a caller can't read new progress from it; `TaskP_Task_S2C` is a message
 * that can carry changed tasks.
 */
export class GetTaskDoneR_Task_S2C extends task.message({ err: int32(1) }) {}
/**
 * Has the same layout as the `GetTaskDone` request but travels the other way, so the receiver must
 * tell them apart by class.
 */
export class DoneTaskP_Task_S2C extends task.message({ code: uint32(1) }) {}

/** Claims all available rewards of a task list. */
export class GetTaskAllReward_Task_C2S extends task.message({ type: uint32<TaskType_Task_Enum>(1) }) {}
/**
 * Same layout as the response for a single task. `clientReward` is one record for the whole
 * request, not a list with an entry per claimed task.
 */
export class GetTaskAllRewardR_Task_S2C extends task.message({
  err: int32(1),
  ...updatedTaskFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class GetSecondAchievementTask_Task_C2S extends task.message({}) {}
export class GetSecondAchievementTaskR_Task_S2C extends task.message({
  err: int32(1),
  secondAchievementTask: record(2, () => SecondAchievementTask_Task_S2C),
}) {}

export class GetSecondAchievementLevelReward_Task_C2S extends task.message({ level: uint32(1) }) {}
/**
 * The state record is wrapped in `extra` here, as in the other claim responses that return state.
 * The plain queries and the pushes use the bare record.
 */
export class GetSecondAchievementLevelRewardR_Task_S2C extends task.message({
  err: int32(1),
  secondAchievementTask: extra(record(2, () => SecondAchievementTask_Task_S2C)),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/**
 * The first three fields match `Task_Task_S2C` in number and type, but there is no `targetTimes`,
 * so the target must come from elsewhere.
 */
export class STargetTask_Task_S2C extends task.message({ code: uint32(1), key: uint64(2), isTarget: bool(3) }) {}

export class GetTargetTaskInfo_Task_C2S extends task.message({ chapter: uint32(1) }) {}
export class GetTargetTaskInfoR_Task_S2C extends task.message({
  err: int32(1),
  tasks: repeated(record(2, () => STargetTask_Task_S2C)),
}) {}

export class GetTargetTaskChapterReward_Task_C2S extends task.message({ chapter: uint32(1) }) {}
/**
 * Returns neither a reward nor task state, unlike the other reward claims, so `err` is all the
 * caller can act on.
 */
export class GetTargetTaskChapterRewardR_Task_S2C extends task.message({ err: int32(1) }) {}

/**
 * Activity points that the player has earned today, and the ids of the reward boxes that the player has claimed today.
 */
export class DailyTask_Task_S2C extends task.message({ exp: uint32(1), targeted: repeated(uint32(2)) }) {}

export class GetDailyTask_Task_C2S extends task.message({ type: uint32<TaskType_Task_Enum>(1) }) {}
/**
 * The answer has room only for the daily record, whatever `type` the request held; weekly points
 * have their own pair.
 */
export class GetDailyTaskR_Task_S2C extends task.message({
  err: int32(1),
  dailyTask: record(2, () => DailyTask_Task_S2C),
}) {}

/**
 * `id` is a box id, the same kind of value that `targeted` lists, and not a task `code`.
 */
export class ReceieveDailyTaskBoxReward_Task_C2S extends task.message({ id: uint32(1) }) {}
/**
 * Returns the whole daily record rather than the newly claimed id. If box 2 is claimed after box
 * 1, `targeted` would hold both.
 */
export class ReceieveDailyTaskBoxRewardR_Task_S2C extends task.message({
  err: int32(1),
  dailyTask: extra(record(2, () => DailyTask_Task_S2C)),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

export class DailyTaskP_Task_S2C extends task.message({ dailyTask: record(1, () => DailyTask_Task_S2C) }) {}

/**
 * Mirrors the daily record field for field but is a separate class, so a change to one layout must
 * be repeated in the other if they are to stay alike.
 */
export class WeekTask_Task_S2C extends task.message({ exp: uint32(1), targeted: repeated(uint32(2)) }) {}

export class GetWeekTask_Task_C2S extends task.message({ type: uint32<TaskType_Task_Enum>(1) }) {}
export class GetWeekTaskR_Task_S2C extends task.message({
  err: int32(1),
  weekTask: record(2, () => WeekTask_Task_S2C),
}) {}

export class ReceieveWeekTaskBoxReward_Task_C2S extends task.message({ id: uint32(1) }) {}
export class ReceieveWeekTaskBoxRewardR_Task_S2C extends task.message({
  err: int32(1),
  weekTask: extra(record(2, () => WeekTask_Task_S2C)),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/**
 * A push has no `err`, so its record takes number 1, while the query and claim responses have it
 * at 2.
 */
export class WeekTaskP_Task_S2C extends task.message({ weekTask: record(1, () => WeekTask_Task_S2C) }) {}

export class SecondAchievementTaskP_Task_S2C extends task.message({
  secondAchievementTask: record(1, () => SecondAchievementTask_Task_S2C),
}) {}

export class GetTaskModuleInfo_Task_C2S extends task.message({}) {}
/**
 * Combines in one answer what the separate task, achievement, daily and weekly queries return.
 * `tasks` is a single flat list, and since the request has no `type`, nothing in the answer groups
 * the tasks by list.
 */
export class GetTaskModuleInfoR_Task_S2C extends task.message({
  err: int32(1),
  tasks: repeated(record(2, () => Task_Task_S2C)),
  secondAchievementTask: record(3, () => SecondAchievementTask_Task_S2C),
  dailyTask: record(4, () => DailyTask_Task_S2C),
  weekTask: record(5, () => WeekTask_Task_S2C),
}) {}
