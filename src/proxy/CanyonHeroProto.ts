import { bool, int32, record, repeated } from '#extension/socket/Field';
import { Equip_GameDef_S2C, Hero_GameDef_S2C, HeroArtifact_GameDef_S2C, Rune_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const canyonHero = serverModule('CanyonHero');

/** A hero in a run of the canyon. Only `uuid` and `life` of `hero` are filled, because the client knows the rest. */
export class CanyonHeroInfo_CanyonHero_S2C extends canyonHero.message({
  hero: record(1, () => Hero_GameDef_S2C),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
  runeList: repeated(record(3, () => Rune_GameDef_S2C)),
  heroArtifactList: repeated(record(4, () => HeroArtifact_GameDef_S2C)),
  /** False if the hero has been defeated. */
  isAlive: bool(5),
}) {}

export class GetCanyonHeros_CanyonHero_C2S extends canyonHero.message({}) {}
export class GetCanyonHerosR_CanyonHero_S2C extends canyonHero.message({
  err: int32(1),
  /** Heroes that have lost life in this run. */
  heros: repeated(record(2, () => CanyonHeroInfo_CanyonHero_S2C)),
}) {}
