import { bool, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const replacement = serverModule('Replacement');

/** An exchange that waits for the player's word. */
export class ReplaceHeroInfo_Replacement_S2C extends replacement.message({
  /** The hero that would go. */
  uuid: string(1),
  /** Who would come. */
  code: uint32(2),
}) {}

export class GetReplaceInfo_Replacement_C2S extends replacement.message({}) {}
export class GetReplaceInfoR_Replacement_S2C extends replacement.message({
  err: int32(1),
  replaceHeros: repeated(record(2, () => ReplaceHeroInfo_Replacement_S2C)),
}) {}

/** Asks who would come for a hero. */
export class ReplaceHero_Replacement_C2S extends replacement.message({ uuid: string(1) }) {}
export class ReplaceHeroR_Replacement_S2C extends replacement.message({
  err: int32(1),
  replaceHero: record(2, () => ReplaceHeroInfo_Replacement_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Makes the exchange, or lets the hero stay. */
export class AffirmReplaceHero_Replacement_C2S extends replacement.message({ uuid: string(1), isAffirmed: bool(2) }) {}
export class AffirmReplaceHeroR_Replacement_S2C extends replacement.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}
