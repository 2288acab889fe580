import { int32, record, repeated, uint32 } from '#extension/socket/Field';
import { Hero_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const hero = serverModule('Hero');

export enum HeroRaceType_Hero_Enum {
  None = 0,
  Fire = 1,
  Water = 2,
  Soil = 3,
  Wind = 4,
}

/** Jobs of heroes. Players know an enchanter as a tank and a pastor as a mage. */
export enum HeroProfessionType_Hero_Enum {
  Common = 0,
  Warrior = 1,
  Enchanter = 2,
  Assassinator = 3,
  Pastor = 4,
  Assistor = 5,
  Shooter = 6,
}

/** The kinds within a job. */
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

/** A hero code that the player has ever owned. */
export class HeroHistoryInfo_Hero_S2C extends hero.message({ code: uint32(1) }) {}

export class GetHeroInfo_Hero_C2S extends hero.message({}) {}
export class GetHeroInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  heroList: repeated(record(2, () => Hero_GameDef_S2C)),
}) {}

export class GetHeroCommonInfo_Hero_C2S extends hero.message({}, { command: 27 }) {}
export class GetHeroCommonInfoR_Hero_S2C extends hero.message({
  err: int32(1),
  info: record(2, () => HeroCommonInfo_Hero_S2C),
}) {}

/** What belongs to all heroes together. */
export class HeroCommonInfo_Hero_S2C extends hero.message(
  { historyList: repeated(record(1, () => HeroHistoryInfo_Hero_S2C)) },
  { command: 31 },
) {}
