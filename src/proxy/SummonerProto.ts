import { int32, map, record, repeated, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, Summoner_GameDef_S2C, SummonerDerma_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const summoner = serverModule('Summoner');

/** Response fields that all upgrades of the leader share. */
const upgradeResponseFields = {
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
};

export class GetSummonerInfo_Summoner_C2S extends summoner.message({}) {}
export class GetSummonerInfoR_Summoner_S2C extends summoner.message({
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
  /** Leader skins that the player owns. */
  dermaList: repeated(record(3, () => SummonerDerma_GameDef_S2C)),
  /** Codes of the skins for which the player has claimed handbook points. */
  dermaPoints: repeated(uint32(4)),
}) {}

/** Levels up the leader. `level` is the level to reach. */
export class UpGradeSummoner_Summoner_C2S extends summoner.message({ level: uint32(1) }) {}
export class UpGradeSummonerR_Summoner_S2C extends summoner.message(upgradeResponseFields) {}

export class UpSectionSummoner_Summoner_C2S extends summoner.message({}) {}
export class UpSectionSummonerR_Summoner_S2C extends summoner.message(upgradeResponseFields) {}

export class ActivateDestiny_Summoner_C2S extends summoner.message({}) {}
export class ActivateDestinyR_Summoner_S2C extends summoner.message(upgradeResponseFields) {}

/** Selects the skills that the leader uses in fights. The keys of `battleSkills` are the skill slots, from 1. */
export class ChangeDestinyFormation_Summoner_C2S extends summoner.message({ battleSkills: map(1, uint32, uint32) }) {}
export class ChangeDestinyFormationR_Summoner_S2C extends summoner.message({
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
}) {}
