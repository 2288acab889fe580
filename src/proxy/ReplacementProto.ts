import { bool, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const replacement = serverModule('Replacement');

/** A proposed replacement for a hero. The player still has to confirm it. */
export class ReplaceHeroInfo_Replacement_S2C extends replacement.message({
  /** Id of the hero to be replaced. */
  uuid: string(1),
  /** Code of the new hero. */
  code: uint32(2),
}) {}

export class GetReplaceInfo_Replacement_C2S extends replacement.message({}) {}
export class GetReplaceInfoR_Replacement_S2C extends replacement.message({
  err: int32(1),
  replaceHeros: repeated(record(2, () => ReplaceHeroInfo_Replacement_S2C)),
}) {}

/** Requests a replacement for a hero. The player then confirms or rejects it. */
export class ReplaceHero_Replacement_C2S extends replacement.message({ uuid: string(1) }) {}
export class ReplaceHeroR_Replacement_S2C extends replacement.message({
  err: int32(1),
  replaceHero: record(2, () => ReplaceHeroInfo_Replacement_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Confirms or rejects the replacement of a hero. */
export class AffirmReplaceHero_Replacement_C2S extends replacement.message({ uuid: string(1), isAffirmed: bool(2) }) {}
export class AffirmReplaceHeroR_Replacement_S2C extends replacement.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}
