import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  Hero_GameDef_S2C,
  HeroDerma_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const hero = serverModule('Hero');

/** Field of an answer: heroes that the request has changed, including their positions in the formation. */
const updatedHeroFields = { changedHeroes: extra(repeated(record(15, () => Hero_GameDef_S2C))) };

export enum HeroRaceType_Hero_Enum {
  None = 0,
  Fire = 1,
  Water = 2,
  Soil = 3,
  Wind = 4,
}

/** Professions of heroes. In the game's texts, `Enchanter` is called a tank and `Pastor` a mage. */
export enum HeroProfessionType_Hero_Enum {
  Common = 0,
  Warrior = 1,
  Enchanter = 2,
  Assassinator = 3,
  Pastor = 4,
  Assistor = 5,
  Shooter = 6,
}

/** Subtypes of the professions. */
export enum HeroProfessionSubType_Hero_Enum {
  DefenseWarrior = 1,
  MadWarrior = 2,
  ElementEnchanter = 3,
  RiotEnchanter = 4,
  WizardEnchanter = 5,
  FetePastor = 6,
  Warlock = 7,
  RiotHunter = 8,
  NightHunter = 9,
}

/** What happens to the level of a hero who leaves the formation. */
export enum HeroPutDownType_Hero_Enum {
  Normal = 0,
  /** The level, rank and position go to another hero. */
  Inherit = 1,
}

/** Code of a hero that the player owns or has owned. */
export class HeroHistoryInfo_Hero_S2C extends hero.message({ code: uint32(1) }) {}

export class GetHeroInfo_Hero_C2S extends hero.message({}) {}
export class GetHeroInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  heroList: repeated(record(2, () => Hero_GameDef_S2C)),
}) {}

export class GetHeroPutOnInfo_Hero_C2S extends hero.message({}) {}
export class GetHeroPutOnInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  slots: repeated(record(2, () => SlotUuidInfo_Hero_S2C)),
}) {}

/** Levels up a hero. Upgrade requests contain the level to reach, so a repeated request is paid only once. */
export class HeroUpGrade_Hero_C2S extends hero.message({ uuid: string(1), level: uint32(2) }) {}
export class HeroUpGradeR_Hero_S2C extends hero.message({
  err: int32(1),
  ...updatedHeroFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Places a hero at position `pos` of the formation, instead of the hero who was there. */
export class HeroPutOn_Hero_C2S extends hero.message({ uuid: string(1), pos: uint32(2) }) {}
export class HeroPutOnR_Hero_S2C extends hero.message({ err: int32(1), ...updatedHeroFields }) {}

export class HeroPutDown_Hero_C2S extends hero.message({
  uuid: string(1),
  type: uint32<HeroPutDownType_Hero_Enum>(2),
  /** Hero that takes over the level. */
  heirUuid: string(3),
}) {}
export class HeroPutDownR_Hero_S2C extends hero.message({ err: int32(1), ...updatedHeroFields }) {}

/** Changes the whole formation. */
export class HeroChangeFormation_Hero_C2S extends hero.message({
  slots: repeated(record(1, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class HeroChangeFormationR_Hero_S2C extends hero.message({ err: int32(1), ...updatedHeroFields }) {}

export class SlotUuidInfo_Hero_S2C extends hero.message({ pos: uint32(1), uuid: string(2) }) {}

export class HeroUpStar_Hero_C2S extends hero.message({ uuid: string(1), starLevel: uint32(2) }) {}
export class HeroUpStarR_Hero_S2C extends hero.message({
  err: int32(1),
  ...updatedHeroFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Push: heroes that are new or were changed by requests of other modules. */
export class HeroInfoP_Hero_S2C extends hero.message({ changedHeroes: repeated(record(1, () => Hero_GameDef_S2C)) }) {}
/** Push: the whole formation. */
export class HeroPutOnInfoP_Hero_S2C extends hero.message({
  slots: repeated(record(1, () => SlotUuidInfo_Hero_S2C)),
}) {}

export class HeroUpSection_Hero_C2S extends hero.message({ uuid: string(1), sectionLevel: uint32(2) }) {}
export class HeroUpSectionR_Hero_S2C extends hero.message({
  err: int32(1),
  ...updatedHeroFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Push: codes of heroes that the player owns for the first time. */
export class HeroHistoryListP_Hero_S2C extends hero.message({
  historyList: repeated(record(1, () => HeroHistoryInfo_Hero_S2C)),
}) {}

/** Resets a hero and refunds all upgrade costs. */
export class HeroRollback_Hero_C2S extends hero.message({ uuid: string(1) }) {}
export class HeroRollbackR_Hero_S2C extends hero.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
  hero: record(4, () => Hero_GameDef_S2C),
}) {}

export class HeroRollbackPreview_Hero_C2S extends hero.message({ uuid: string(1) }) {}
export class HeroRollbackPreviewR_Hero_S2C extends hero.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

export class SingleHeroInfoP_Hero_S2C extends hero.message({ hero: record(1, () => Hero_GameDef_S2C) }) {}

export class GetHeroCommonInfo_Hero_C2S extends hero.message({}) {}
export class GetHeroCommonInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  info: record(2, () => HeroCommonInfo_Hero_S2C),
}) {}

export class GetHeroLastestInfo_Hero_C2S extends hero.message({ uuids: repeated(string(1)) }) {}
export class GetHeroLastestInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  changedHeroes: repeated(record(2, () => Hero_GameDef_S2C)),
}) {}

/** Data that isn't tied to a single hero. */
export class HeroCommonInfo_Hero_S2C extends hero.message({
  historyList: repeated(record(1, () => HeroHistoryInfo_Hero_S2C)),
  /** Hero skins that the player owns. */
  dermaList: repeated(record(2, () => HeroDerma_GameDef_S2C)),
  /** Codes of the heroes for which the player has claimed handbook points. */
  starPoints: repeated(uint32(3)),
  /** Codes of the skins for which the player has claimed handbook points. */
  dermaPoints: repeated(uint32(4)),
  /** Score of the handbook. */
  starScore: uint32(5),
  /** Id of the last reward claimed for the handbook's score. */
  starReward: uint32(6),
}) {}

export class GetHeroStarHandBookPoint_Hero_C2S extends hero.message({ code: uint32(1) }) {}
export class GetHeroStarHandBookPointR_Hero_S2C extends hero.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Claims all rewards of the handbook's score up to `id`. */
export class GetHeroStarHandBookReward_Hero_C2S extends hero.message({ id: uint32(1) }) {}
export class GetHeroStarHandBookRewardR_Hero_S2C extends hero.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class AwakeHero_Hero_C2S extends hero.message({ uuid: string(1), awakeLevel: uint32(2) }) {}
export class AwakeHeroR_Hero_S2C extends hero.message({
  err: int32(1),
  ...updatedHeroFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}
