import type { Table } from './schema/table';
import * as activity from './tables/activity';
import * as attribute from './tables/attribute';
import * as challenge from './tables/challenge';
import { ConstLO, ErrorCodeLO } from './tables/constant';
import * as creep from './tables/creep';
import * as equip from './tables/equip';
import * as friend from './tables/friend';
import * as guide from './tables/guide';
import * as guild from './tables/guild';
import * as hero from './tables/hero';
import * as item from './tables/item';
import * as magical from './tables/magical';
import * as module from './tables/module';
import * as notice from './tables/notice';
import { ActivityRowsLO } from './tables/server';
import * as shop from './tables/shop';
import * as skill from './tables/skill';
import * as stage from './tables/stage';
import * as summoner from './tables/summoner';
import * as task from './tables/task';
import * as toy from './tables/toy';
import * as vip from './tables/vip';

// The lists below define which tables each asset contains, and in which order. Published clients read the assets by
// position. So they get no new tables, and the tables listed in `assetTables.test.ts` must keep their columns. New data
// goes into a column that no code reads, a constant (`ConstLO`), the rows of an activity, or a table of the server.

/** The tables of the asset "preload_config". */
export const PRELOAD_TABLES: readonly Table[] = [ConstLO, ErrorCodeLO];

/** The tables of the asset "server_config", which only the server reads. New tables belong here. */
export const SERVER_TABLES: readonly Table[] = [ActivityRowsLO];

/** The tables of the asset "config". */
// biome-ignore format: as many to a line as fit
export const MAIN_TABLES: readonly Table[] = [
  vip.VipLO, vip.VipUpgradeLO, task.SecondAchievementTaskLO, task.SecondAchievementLevelLO, vip.RechargeLevelLO,
  toy.GashaponEntryLO, toy.GashaponItemsLO, toy.GashaponTimesLO, item.PlayerLevelUpgradeLO,
  activity.TouchGoldHandRewardsLO, magical.RuneLO, magical.RuneSuitLO, magical.RuneUnlockLO, stage.DailyStageLO,
  stage.DailyFortressLO, notice.NNoticeLO, guild.GuildLevelUpgradeLO, guild.GuildSkillLO, guild.GuildSkillResetLO,
  guild.GuildRandomNameLO, guild.GuildDailyActNumRewardLO, guild.GuildIconLO, guild.GuildAvatarLO,
  guild.GuildTranscriptLO, guild.GuildTranscriptRankingLO, module.ModuleOpenLO, module.UnlockLO, vip.PublicBuyCostLO,
  stage.HangUpChapterLO, stage.HangUpLO, stage.HangUpCreepLO, stage.HangUpTurretLO, hero.HeroHaloLO,
  notice.BroadcastLO, notice.BroadcastSentencesLO, notice.BroadcastLinkLO, friend.FriendCansLO,
  friend.FriendPetInteractLO, friend.FriendPetWorkEndLO, friend.FriendPetRecordLO, activity.ActivityImgLO,
  activity.ActivityCopyLO, module.OperationLO, activity.RelationRewardLO, activity.HonorOrderLevelLO,
  activity.ActivityTaskLO, activity.EntranceTimeLO, item.PropertyColorLO, module.MainWayLO, module.WayLO,
  skill.SkillBaseLO, skill.SkillEffectLO, skill.BuffLO, skill.BuffResLO, skill.SkillBaseInstantLO,
  challenge.ArenaRewardsLO, challenge.ArenaHRankRewardLO, challenge.ArenaRankRewardLO,
  challenge.ArenaChallengeRewardLO, notice.StorySubLO, challenge.ServerBossBossLO, challenge.ServerBossTargetLO,
  item.NameLO, activity.RankingRewardLO, activity.TargetRewardsLO, hero.HeroDermaLO, summoner.SummonerDermaLO,
  task.TaskLO, activity.TargetTaskChapterLO, task.DailyTaskBoxRewardLO, task.WeekTaskBoxRewardLO,
  stage.DailyFortressStageLO, stage.DailyFortressChapterLO, shop.ShopWorkLO, shop.ShopLO, shop.RefreshShopLO,
  shop.RefreshShopMonsterLO, magical.MagicalLO, magical.MagicalUpgradeLO, magical.MagicalUpstarLO,
  magical.MagicalPoolLO, magical.MagicalPositionAttrLO, challenge.TrialBossBossLO, challenge.TrialBossTargetLO,
  challenge.ChampionLO, attribute.AttributeDescLO, challenge.CrystalTowerLO, challenge.CrystalTowerTargetLO, item.AvatarLO,
  module.ModuleHelpLO, toy.HeroArtifactLO, toy.HeroArtifactExplainLO, toy.ToyMakerEntryLO, toy.ToyMakerPoolLO,
  toy.ToyMakerGradeLO, item.ItemLO, item.ItemTypeLO, challenge.CanyonLO, challenge.CanyonBuffPoolLO,
  challenge.CanyonLevelLO, challenge.CanyonAchievementLO, creep.CreepLO, creep.CreepLevelLO, creep.CreepFactorLO,
  guide.GuideFlowLO, guide.GuideStepLO, hero.HeroLO, hero.HeroAwakeLO, hero.HeroSectionLO, hero.HeroUpgradeCostsLO,
  hero.HeroUpstarCostsLO, hero.HeroHandbookLO, hero.HeroStarHandbookLO, hero.HeroResonateLO, hero.HeroResonateLevelLO,
  hero.HeroRollbackLO, hero.HeroPracticeLO, hero.HeroDefendLO, equip.GemResonanceLO, equip.GemUpGradeCostsLO,
  equip.GemLO, hero.HeroChallengePoolLO, hero.HeroChallengeStageLO, hero.HeroChallengeBuffLO, item.MailLO,
  summoner.SummonerUpGradeLO, summoner.SummonerUpSectionLO, summoner.SummonerDestinyLO, equip.EquipLO,
  equip.EquipUpgradeCostsLO, equip.EquipUpsectionCostsLO, equip.EquipSuitLO, item.ResChangeLO,
];
