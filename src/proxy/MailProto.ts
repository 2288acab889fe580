import { extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import { BaseInfo_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const mail = serverModule('Mail');

export enum EMailStatus_Mail_Enum {
  EMailStatusUnread = 0,
  /** The mail was read and its attachments were collected. */
  EMailStatusRead = 1,
}

/** Types of special values in `propertys`. Texts and numbers are included without a type. */
export enum EMailValueType_Mail_Enum {
  /** The name of an entity. The value is written as [1, entity type, code]. */
  EMailValueTypeEntity = 1,
}

export class MailInfo_Mail_S2C extends mail.message({
  uuid: string(1),
  /** Id of the mail's template in `MailLO`; 0 for none. The ids are listed in `EMailType_Mail_Enum`. */
  key: uint32(2),
  /** Title of the mail. If set, it replaces the title of the template. */
  theme: string(3),
  /** Text of the mail. If set, it replaces the text of the template. It can contain markup. */
  content: string(4),
  /**
   * JSON list of the values that replace {0}, {1} and so on in the text. Text from players must be inserted in this
   * way, because markup in these values is ignored.
   */
  propertys: string(5),
  /** JSON list of [type, code, num]. Not set for a mail without attachments. */
  attachs: string(6),
  status: int32<EMailStatus_Mail_Enum>(7),
  /** Epoch seconds. */
  sendTime: int64(8),
  /** Epoch seconds; 0 if the mail doesn't expire. */
  expireTime: int64(9),
  /** Sender of a personal message. */
  sender: record(10, () => BaseInfo_GameDef_S2C),
}) {}

export class GetMailList_Mail_C2S extends mail.message({}) {}
export class GetMailListR_Mail_S2C extends mail.message({
  err: int32(1),
  mails: repeated(record(2, () => MailInfo_Mail_S2C)),
}) {}

/** Marks a mail as read and collects its attachments. An empty `uuid` selects all mails. */
export class ReadMail_Mail_C2S extends mail.message({ uuid: string(1) }) {}
export class ReadMailR_Mail_S2C extends mail.message({
  err: int32(1),
  /** Mails that the request has marked as read. */
  uuids: extra(repeated(string(2))),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** Deletes a mail. An empty `uuid` selects all mails. */
export class DelMail_Mail_C2S extends mail.message({ uuid: string(1) }) {}
/** Mails with uncollected attachments aren't deleted. */
export class DelMailR_Mail_S2C extends mail.message({ err: int32(1), deletedUuids: extra(repeated(string(2))) }) {}

export class NewMailP_Mail_S2C extends mail.message({ mail: record(1, () => MailInfo_Mail_S2C) }) {}
/** Push: mails that were deleted to make space for newer ones. */
export class AutoDelMailP_Mail_S2C extends mail.message({ deletedUuids: repeated(string(1)) }) {}

/** Maximum number of characters in a personal message. */
export const MAX_MESSAGE_LENGTH = 200;
/** Maximum number of unread personal messages that a player can have from the same sender. */
export const MAX_UNREAD_MESSAGES = 10;

/** Sends a personal message. `content` is a JSON list that contains only the text. */
export class AddPersonalMail_Mail_C2S extends mail.message({ playerId: int64(1), content: string(2) }) {}
export class AddPersonalMailR_Mail_S2C extends mail.message({ err: int32(1) }) {}

/** Push: a mail that the server has changed. */
export class AutoModMailP_Mail_S2C extends mail.message({ mail: record(1, () => MailInfo_Mail_S2C) }) {}

/** Requests the players whose messages are blocked. */
export class GetMailBlackList_Mail_C2S extends mail.message({}) {}
export class GetMailBlackListR_Mail_S2C extends mail.message({ err: int32(1), playerIds: repeated(int64(2)) }) {}

export class JoinMailBlackList_Mail_C2S extends mail.message({ playerId: int64(1) }) {}
export class JoinMailBlackListR_Mail_S2C extends mail.message({ err: int32(1) }) {}

export class TickOutMailBlackList_Mail_C2S extends mail.message({ playerId: int64(1) }) {}
export class TickOutMailBlackListR_Mail_S2C extends mail.message({ err: int32(1) }) {}

// biome-ignore format: as many to a line as fit
export enum EMailType_Mail_Enum {
  EMailTypeSystem = 1, EMailTypeReward = 2, EMailTypeArena = 3, EMailTypeGuildDevote = 4,
  EMailTypeGuildKillReward = 5, EMailTypeGuildBossHurt = 6, EMailTypeRecharge = 7, EMailTypeCreateRole = 8,
  EMailTypeServerBossPlayerHurt = 9, EMailTypeServerBossGuildHurt = 10, EMailTypeTeamArena = 13,
  EMailTypeTeamExpedition = 14, EMailTypeNoBagCapacity = 15, EMailTypeTeamExpeditionFirstPass = 16,
  EMailTypeGuildCollectTaskFinish = 17, EMailTypeChallengeBossKill = 18, EMailTypeFightCapActivity = 19,
  EMailTypeGuildWarWin = 21, EMailTypeGuildWarLose = 22, EMailTypeGuildWarRank = 23, EMailTypeMonthCardReward = 28,
  EMailTypeTeamArenaTransfer = 29, EMailTypeTeamExpeditionServerFirstPass = 30, EMailTypeRechargeDuplicate = 31,
  EMailTypeNewYearWeekCard = 32, EMailTypeActivityZoneConsumeRank = 33, EMailTypeVipLevel = 35,
  EMailTypeZoneAuction = 36, EMailTypeZoneAuctionItem = 37, EMailTypeChampionClear = 38,
  EMailTypeDemonFoundReward = 39, EMailTypeChessGradeRanking = 40, EMailTypeDemonKillReward = 41,
  EMailTypeDemonFoundReward2 = 42, EMailTypeZoneBossTaskTarget = 43, EMailTypeZoneBossTaskFirstRank = 44,
  EMailTypeTeamArenaVoteWinReward = 45, EMailTypeTeamArenaVoteLoseReward = 46, EMailTypeZoneBossKillReward = 47,
  EMailTypeZoneBossPassedReward = 48, EMailTypeZoneActivityDevoteGoodsRank = 49, EMailTypeItemExpiredNotice = 50,
  EMailTypeNewZoneActivityConsumeRank = 51, EMailTypeResetHeroArtifactBaptize = 52,
  EMailTypeManorBeKilledAccount = 53, EMailTypeManorLeaveAccount = 54, EMailTypeOpenServerPetRewards = 56,
  EMailTypeV4PetReissueRewards = 57, EMailType110LevelPetReissueRewards = 58, EMailTypeRollback = 59,
  EMailTypeActivityNewZoneZongZiGradeRank = 60, EMailTypeActivityNewZoneDragonBoatGradeRank = 61,
  EMailTypeManorCloseAccount = 63, EMailTypeDiamondRebate = 64, EMailTypeNewZoneGroupPurchaseAccount = 65,
  EMailTypeInvitationCode = 66, EMailTypeActivityZoneFishing = 68, EMailTypeActivityZoneFishingEnd = 69,
  EMailTypePlatformGift = 70, EMailTypeActivityStormWarPlayer = 71, EMailTypeActivityStormWarGuild = 72,
  EMailTypePetResetReturnRewards = 73, EMailTypeEquipResetReturnRewards = 74, EMailTypeStormWarChampionRewards = 75,
  EMailTypeStormWarPlayerScoreRewards = 76, EMailTypeStormWarPlayerIncomeRewards = 77,
  EMailTypeMagpieActivityRewards = 78, EMailTypeTribeBattlePlayerRewards = 79, EMailTypeTribeBattleGuildRewards = 80,
  EMailTypeManorPlayerRankRewards = 81, EMailTypeManorGuildRankRewards = 82,
  EMailTypeTribeBattleGuildAchievement = 84, EMailTypePeakWarFreedomRankRewards = 85,
  EMailTypePeakWarHighLadderRankRewards = 86, EMailTypeQuoraFinishRewards = 87, EMailTypeZoneQuoraFinishRewards = 88,
  EMailTypeZoneQuoraRank = 89, EMailTypeNewZoneNationalDayHG = 90, EMailTypeNewZoneNationalDayJiu = 91,
  EMailTypePeakWarFreedomDailyRewards = 92, EMailTypeBeastZoneRankingRewardPlayer = 93,
  EMailTypeBeastZoneAchievementReward = 94, EMailTypeBeastZoneRankingRewardGuild = 95,
  EMailTypeHorseRacingFirst = 96, EMailTypeHorseRacingSecond = 98, EMailTypeHorseRacingBetSecond = 99,
  EMailTypeGuildBattleTermGuildScoreRank = 100, EMailTypeGuildBattleGuildSuccess = 101,
  EMailTypeGuildBattleBossRanking = 102, EMailTypeGuildBattleBossAchievement = 103,
  EMailTypeGuildBattleGuildFail = 104, EMailTypeRechargeMonthCard = 105, EMailTypeRechargeMonthCard1 = 106,
  EMailTypeActivityStormWarPlayer1 = 109, EMailTypeActivityStormWarGuild1 = 110,
  EMailTypeActivityStormWarPlayer2 = 111, EMailTypeActivityStormWarGuild2 = 112,
  EMailTypeManorPlayerSecTwoRankRewards = 113, EMailTypeManorPlayerSecThreeRankRewards = 114,
  EMailTypeManorGuildSecTwoRankRewards = 115, EMailTypeManorGuildSecThreeRankRewards = 116,
  EMailTypeTeamArenaQuit = 117, EMailTypeHuntGroundTrapRewards = 120, EMailTypeManorGuildSeasonAccount = 121,
  EMailTypeTeamArenaVoteWinReward1 = 122, EMailTypeTeamArenaVoteLoseReward1 = 123,
  EMailTypeTeamArenaVoteWinReward2 = 124, EMailTypeTeamArenaVoteLoseReward2 = 125, EMailTypeWildBossOwner = 126,
  EMailTypeDailyRecharge = 127, EMailTypeDemonStandard = 128, EMailTypeGuildDefenceAchievements = 130,
  EMailTypeWildBossRankReward = 131, EMailTypeGuildBattleDailyGuildScoreRank = 132,
  EMailTypeActivityStormWarPlayerWeek = 133, EMailTypeActivityStormWarGuildWeek = 135,
  EMailTypePetRunestoneReset = 136, EMailTypeHonorOrderRewards = 137, EMailTypePetChallengeRank = 138,
  EMailTypePetEscortRobMail = 139, EMailTypeNewZoneBeachRebate = 141, EMailTypeFairArenaSectionRewards = 143,
  EMailTypeRoleEquipBaptizeReturn = 144, EMailTypeDivideDiamond = 145, EMailTypeTeamArenaChampionNotice = 146,
  EMailTypeTeamArenaChampionNotice1 = 147, EMailTypeTeamArenaChampionNotice2 = 148,
  EMailTypeActivityItemExpiredReturn = 149, EMailTypeActivityItemExpiredDeal = 150,
  EMailTypeActivityPetChallengeRank = 152, EMailTypeActivityNewZoneLuckDraw = 153, EMailTypeZoneAuctionLucky = 154,
  EMailTypeHangUpExtraSpecialRewards = 155, EMailTypeChampionRankRewards = 156, EMailTypeDailyTaskExpReward = 157,
  EMailTypeExpeditionWholeCardMail = 158, EMailTypeNewZoneRealSF2020Rank = 159,
  EMailTypeNewZoneRealSF2020NianShouRank = 160, EMailTypeGuildFightCapRankPresident = 162,
  EMailTypeGuildFightCapRankMember = 163, EMailTypeNewZoneRealSF2020SaiMaRewards = 164,
  EMailTypeNewZoneRealSF2020SaiMaFail = 165, EMailTypeNewZoneRealSF2020FangDengRewards = 166,
  EMailTypeQqzoneGiftMail = 167, EMailTypeMazeExploreExpired = 168, EMailTypeAncientRuinProcessRewards = 169,
  EMailTypeImmortalMarketSelled = 170, EMailTypeEliteArenaRank = 171, EMailTypeEliteArenaCoin = 172,
  EMailTypeSeasonArenaDailyRank = 173, EMailTypeSeasonArenaSeasonRank = 174, EMailTypePetHangUpReward = 175,
  EMailTypePersonalMessage = 176, EMailTypeCanBeRobed = 177, EMailTypeChallengePet1 = 178,
  EMailTypeChallengePet2 = 179, EMailTypeReleasePet = 180, EMailTypeChalMaster = 181, EMailTypeHangUpDropMail = 182,
  EMailTypeActivityExpiredItemReturn = 183, EMailTypeGuildWarPlayer = 184, EMailTypeRankingTypeActivity23Guild = 185,
  EMailTypeRankingTypeActivity23Player = 186, EMailTypeGuildWarDraw = 187, EMailTypeActivityOfferTask = 188,
  EMailTypeGuildWarOffSeasonRewards = 189, EMailTypeEnjoyCardExpired = 190, EMailTypeRechargeItem = 191,
  EMailTypeGroupBuying = 192, EMailTypeSignInMail = 193, EMailTypeServerArenaOffSeasonRewards = 194,
  EMailTypeServerArenaRankRewards = 195,
}
