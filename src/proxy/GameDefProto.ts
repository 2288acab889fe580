import { bool, extra, int32, int64, map, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EAttrType_Battle_Enum } from './BattleProto';
import type { EEntityType_Common_Enum, MODULE_Common_Enum } from './CommonProto';
import { serverModule } from './serverModules';

/**
 * Module with records that the messages of many features use. Records are numbered in the order of their declaration,
 * so unused records must be declared, too. Unused records have no fields.
 */
const gameDef = serverModule('GameDef');

export class SReward_GameDef_S2C extends gameDef.message({
  type: uint32<EEntityType_Common_Enum>(1),
  code: uint32(2),
  num: uint64(3),
  /**
   * Time at which the items expire; not set if they never do. Stacks of the same item can expire at different times.
   */
  expiredDt: int64(4),
}) {}
export class SCost_GameDef_S2C extends gameDef.message({
  type: uint32<EEntityType_Common_Enum>(1),
  code: uint32(2),
  num: uint64(3),
  /**
   * Time at which the items expire; not set if they never do. Stacks of the same item can expire at different times.
   */
  expiredDt: int64(4),
}) {}
/**
 * Rewards by type. Heroes and their gear are complete records. For toys, relics and runes, `num` is the number of new
 * pieces.
 */
export class SClientReward_GameDef_S2C extends gameDef.message({
  money: repeated(record(1, () => SReward_GameDef_S2C)),
  exp: repeated(record(2, () => SReward_GameDef_S2C)),
  items: repeated(record(3, () => SReward_GameDef_S2C)),
  heros: repeated(record(4, () => Hero_GameDef_S2C)),
  runes: repeated(record(5, () => Rune_GameDef_S2C)),
  equips: repeated(record(6, () => Equip_GameDef_S2C)),
  heroArtifacts: repeated(record(7, () => HeroArtifact_GameDef_S2C)),
  magicals: repeated(record(8, () => Magical_GameDef_S2C)),
  summonerDermas: repeated(record(9, () => SummonerDerma_GameDef_S2C)),
  heroDermas: repeated(record(10, () => HeroDerma_GameDef_S2C)),
}) {}
export class SClientRewardPreview_GameDef_S2C extends gameDef.message({
  rewards: repeated(record(1, () => SReward_GameDef_S2C)),
}) {}
export class HeroCostInfo_GameDef_S2C extends gameDef.message({}) {}
export class HeroEquipCostInfo_GameDef_S2C extends gameDef.message({}) {}
export class TreasureCostInfo_GameDef_S2C extends gameDef.message({}) {}
/** Cost that is paid with pieces of a stack. `num` is the number of pieces. */
export class UuidCostInfo_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  num: uint32(3),
  /** Number of pieces left in the stack. */
  total: extra(uint32(4)),
}) {}
export class SClientCost_GameDef_S2C extends gameDef.message({
  money: repeated(record(1, () => SCost_GameDef_S2C)),
  exp: repeated(record(2, () => SCost_GameDef_S2C)),
  items: repeated(record(3, () => SCost_GameDef_S2C)),
  heroUuids: repeated(string(4)),
  runes: repeated(record(5, () => UuidCostInfo_GameDef_S2C)),
  equips: repeated(record(6, () => UuidCostInfo_GameDef_S2C)),
  heroArtifacts: repeated(record(7, () => UuidCostInfo_GameDef_S2C)),
  magicals: repeated(record(8, () => UuidCostInfo_GameDef_S2C)),
  summonerDermas: repeated(record(9, () => CodeCostInfo_GameDef_S2C)),
  heroDermas: repeated(record(10, () => CodeCostInfo_GameDef_S2C)),
}) {}
export class PlayerMoney_GameDef_S2C extends gameDef.message({ money: repeated(uint64(1)) }) {}
export class exploredInfo_GameDef_S2C extends gameDef.message({}) {}
export class BattleRecord_GameDef_S2C extends gameDef.message({}) {}
export class SimpleHero_GameDef_S2C extends gameDef.message({}) {}
export class SimplePet_GameDef_S2C extends gameDef.message({}) {}
export class BattleMemberRecord_GameDef_S2C extends gameDef.message({}) {}
export class TeamBattleRecord_GameDef_S2C extends gameDef.message({}) {}
export class HeroSkill_GameDef_S2C extends gameDef.message({ code: uint32(1), level: uint32(2) }) {}
export class Hero_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  level: uint32(3),
  sectionLevel: uint32(4),
  starLevel: uint32(5),
  awakeLevel: uint32(6),
  dermaCode: uint32(7),
  fightCap: uint64(8),
  pos: uint32(9),
  attr: map(10, uint32, uint64),
  /** Remaining life in thousandths, in modes where heroes keep their damage between fights. */
  life: uint32(11),
}) {}
export class HeroArtifact_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  level: uint32(3),
  exp: uint64(4),
  attr: map(7, uint32, uint64),
  heroUuid: string(8),
  num: uint32(9),
  fightCap: uint64(10),
  originalUuid: string(11),
  skillList: repeated(record(12, () => HeroSkill_GameDef_S2C)),
  isInit: bool(13),
  isLocked: bool(14),
  /** Number of pieces in the whole stack. Only set in rewards. */
  total: extra(uint32(15)),
}) {}
export class SkillInfo_GameDef_S2C extends gameDef.message({}) {}
export class Pet_GameDef_S2C extends gameDef.message({}) {}
export class PetResonance_GameDef_S2C extends gameDef.message({}) {}
export class TreasureJewelAttrInfo_GameDef_S2C extends gameDef.message({}) {}
export class Treasure_GameDef_S2C extends gameDef.message({}) {}
export class GuildBaseInfo_GameDef_S2C extends gameDef.message({
  id: int64(1),
  name: string(2),
  level: uint32(3),
  num: uint32(4),
  fightCap: uint64(5),
  /** Background picture of the flag. */
  icon: string(6),
  /** Picture of the flag's emblem. */
  avatar: string(7),
  notice: string(8),
  requireInfo: record(9, () => GuildRequireInfo_GameDef_S2C),
  serverName: string(10),
}) {}
export class ModuleBaseInfo_GameDef_S2C extends gameDef.message({
  moduleId: uint32<MODULE_Common_Enum>(1),
  value: uint64(2),
}) {}
export class BaseInfo_GameDef_S2C extends gameDef.message({
  playerId: int64(1),
  name: string(2),
  offlineTime: int64(3),
  fightCap: uint64(4),
  avatar: string(5),
  level: int64(7),
  vipLevel: int64(8),
  serverId: int32(9),
  serverName: string(10),
  guild: record(11, () => GuildBaseInfo_GameDef_S2C),
  frame: string(12),
  uuid: string(13),
  ext: string(14),
  username: string(15),
  platform: string(16),
  originalServerId: int32(17),
  moduleBaseList: repeated(record(18, () => ModuleBaseInfo_GameDef_S2C)),
  riskLayer: uint32(19),
  chattingCode: uint32(20),
}) {}
export class TeamMember_GameDef_S2C extends gameDef.message({}) {}
export class Team_GameDef_S2C extends gameDef.message({}) {}
export class ChallengeInfo_GameDef_S2C extends gameDef.message({}) {}
export class CommonRankItem_GameDef_S2C extends gameDef.message({
  rank: uint32(1),
  key: uint64(2),
  playerBaseInfo: record(3, () => BaseInfo_GameDef_S2C),
  guildBaseInfo: record(4, () => GuildBaseInfo_GameDef_S2C),
  additionInfo: string(5),
}) {}
export class TeamCommonRankItem_GameDef_S2C extends gameDef.message({}) {}
export class GuildSkillCoreInfo_GameDef_S2C extends gameDef.message({}) {}
export class GuildSkill_GameDef_S2C extends gameDef.message({
  professionType: uint32(1),
  type: uint32(2),
  level: uint32(3),
}) {}
export class HeroResonate_GameDef_S2C extends gameDef.message({}) {}
export class Equip_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  level: uint32(3),
  sectionLevel: uint32(4),
  heroUuid: string(5),
}) {}
export class SPos_GameDef_S2C extends gameDef.message({}) {}
export class SPosition_GameDef_S2C extends gameDef.message({}) {}
export class RiskMap_GameDef_S2C extends gameDef.message({}) {}
export class MopUpRecord_GameDef_S2C extends gameDef.message({}) {}
export class VestageHero_GameDef_S2C extends gameDef.message({}) {}
export class Fashion_GameDef_S2C extends gameDef.message({}) {}
export class Horse_GameDef_S2C extends gameDef.message({}) {}
export class RoleTaskInfo_GameDef_S2C extends gameDef.message({}) {}
export class Role_GameDef_S2C extends gameDef.message({}) {}
export class HorseEquip_GameDef_S2C extends gameDef.message({}) {}
export class RewardTargeted_GameDef_S2C extends gameDef.message({}) {}
export class SBasePet_GameDef_S2C extends gameDef.message({ code: uint32(1), pos: uint32(2), level: uint32(3) }) {}
export class CodeCostInfo_GameDef_S2C extends gameDef.message({ code: uint32(1), num: uint32(2) }) {}
export class TypeInfo_GameDef_S2C extends gameDef.message({}) {}
export class VestageRole_GameDef_S2C extends gameDef.message({}) {}
export class SlotUuidInfo_GameDef_S2C extends gameDef.message({}) {}
export class TimeItem_GameDef_S2C extends gameDef.message({}) {}
export class Immortal_GameDef_S2C extends gameDef.message({}) {}
export class HeroDerma_GameDef_S2C extends gameDef.message({ code: uint32(1) }) {}
export class GuildRequireInfo_GameDef_S2C extends gameDef.message({
  agreeAll: bool(1),
  requireFightCap: uint64(2),
  requireLevel: uint32(3),
}) {}
export class VestageEquip_GameDef_S2C extends gameDef.message({}) {}
export class RoleSkillTreeInfo_GameDef_S2C extends gameDef.message({}) {}
export class RoleSkill_GameDef_S2C extends gameDef.message({}) {}
export class Summoner_GameDef_S2C extends gameDef.message({
  level: uint32(1),
  sectionLevel: uint32(2),
  /** Code of the leader's skin; 0 for the default skin. */
  dermaCode: uint32(3),
  /** Number of upgrades that the leader has activated on the destiny path. */
  destiny: uint32(4),
  /** Ids of the skills that the leader uses in fights. The keys are the skill slots, from 1. */
  battleSkills: map(5, uint32, uint32),
}) {}
export class Rune_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  heroUuid: string(3),
  num: uint32(4),
  /** Slot of the hero, from 1. */
  pos: extra(uint32(5)),
  /** Number of pieces in the whole stack. Only set in rewards. */
  total: extra(uint32(6)),
}) {}
export class SimpleTeamInfo_GameDef_S2C extends gameDef.message({}) {}
/**
 * A property of a relic: either an attribute with its value, or a skill. It was chosen at random or engraved by the
 * player.
 */
export class entryInfo_GameDef_S2C extends gameDef.message({
  type: uint32<EAttrType_Battle_Enum>(1),
  value: uint32(2),
  skillId: uint32(3),
}) {}
export class Magical_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  level: uint32(3),
  starLevel: uint32(4),
  heroUuid: string(5),
  num: uint32(6),
  /** Experience since the last level. */
  exp: uint64(7),
  entries: repeated(record(8, () => entryInfo_GameDef_S2C)),
  positions: repeated(record(9, () => MagicalPosition_GameDef_S2C)),
  /** Whether anything was spent on the relic. If so, it can't be consumed as material. */
  isLocked: bool(10),
  /** Number of pieces in the whole stack. Only set in rewards. */
  total: extra(uint32(11)),
}) {}
export class SummonerDerma_GameDef_S2C extends gameDef.message({ code: uint32(1) }) {}
/** One of the places on a relic where it can get stars. */
export class MagicalPosition_GameDef_S2C extends gameDef.message({
  pos: uint32(1),
  /**
   * Id of the attribute that the stars at this position improve. The attribute stays hidden until the position has a
   * star.
   */
  id: uint32(2),
  level: uint32(3),
  isShow: bool(4),
}) {}
