import { bool, int32, record, repeated } from '#extension/socket/Field';
import { Equip_GameDef_S2C, Hero_GameDef_S2C, HeroArtifact_GameDef_S2C, Rune_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const canyonHero = serverModule('CanyonHero');

/** A hero in a run of the canyon. Only wounds differ from what the player knows of the hero, so `hero` has no more than its `uuid` and `life`. */
export class CanyonHeroInfo_CanyonHero_S2C extends canyonHero.message({
  hero: record(1, () => Hero_GameDef_S2C),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
  runeList: repeated(record(3, () => Rune_GameDef_S2C)),
  heroArtifactList: repeated(record(4, () => HeroArtifact_GameDef_S2C)),
  /** False for one that has fallen. */
  isAlive: bool(5),
}) {}

export class GetCanyonHeros_CanyonHero_C2S extends canyonHero.message({}) {}
export class GetCanyonHerosR_CanyonHero_S2C extends canyonHero.message({
  err: int32(1),
  /** Those who have been hurt. */
  heros: repeated(record(2, () => CanyonHeroInfo_CanyonHero_S2C)),
}) {}
