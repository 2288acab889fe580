import { bool, extra, int32, int64, map, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EAttrType_Battle_Enum } from './BattleProto';
import type { EEntityType_Common_Enum, MODULE_Common_Enum } from './CommonProto';
import { serverModule } from './serverModules';

/** Records that the messages of many features hold. Those without fields keep their place; the client reads none. */
const gameDef = serverModule('GameDef');

export class SReward_GameDef_S2C extends gameDef.message({
  type: uint32<EEntityType_Common_Enum>(1),
  code: uint32(2),
  num: uint64(3),
  /** Of an item that expires: which stack of its code is meant. */
  expiredDt: int64(4),
}) {}
export class SCost_GameDef_S2C extends gameDef.message({
  type: uint32<EEntityType_Common_Enum>(1),
  code: uint32(2),
  num: uint64(3),
  /** Of an item that expires: which stack of its code is meant. */
  expiredDt: int64(4),
}) {}
/** Heroes and their gear are whole records. The `num` of toys, 神器 and runes counts the new pieces. */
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
/** `num` pieces of a stack that were paid, or are to be. */
export class UuidCostInfo_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  num: uint32(3),
  /** Pieces that are left. */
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
  /** Thousandths of its life that are left, where wounds stay with a hero. */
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
  /** In a reward, all pieces of the stack. */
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
  /** Pictures of the flag: its ground and its emblem. */
  icon: string(6),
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
  /** 0 for the skin that he has from the start. */
  dermaCode: uint32(3),
  /** So many points of his destiny shine. */
  destiny: uint32(4),
  /** The skills that he casts, by their slots from 1 on. */
  battleSkills: map(5, uint32, uint32),
}) {}
export class Rune_GameDef_S2C extends gameDef.message({
  uuid: string(1),
  code: uint32(2),
  heroUuid: string(3),
  num: uint32(4),
  /** The slot that it fills, from 1 on. */
  pos: extra(uint32(5)),
  /** In a reward, all pieces of the stack. */
  total: extra(uint32(6)),
}) {}
export class SimpleTeamInfo_GameDef_S2C extends gameDef.message({}) {}
/** An entry that came with a treasure by chance, or was engraved: an attribute with its value, or a skill. */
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
  /** Gathered since the last level. */
  exp: uint64(7),
  entries: repeated(record(8, () => entryInfo_GameDef_S2C)),
  positions: repeated(record(9, () => MagicalPosition_GameDef_S2C)),
  /** Something was spent on it, so nothing eats it. */
  isLocked: bool(10),
  /** In a reward, all pieces of the stack. */
  total: extra(uint32(11)),
}) {}
export class SummonerDerma_GameDef_S2C extends gameDef.message({ code: uint32(1) }) {}
/** A star position of a treasure. */
export class MagicalPosition_GameDef_S2C extends gameDef.message({
  pos: uint32(1),
  /** Of the attribute that it holds, which shows with the first star. */
  id: uint32(2),
  level: uint32(3),
  isShow: bool(4),
}) {}
