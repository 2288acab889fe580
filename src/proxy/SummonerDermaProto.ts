/*
 * Defines the request and response pairs through which a client buys and wears leader skins and
 * claims their handbook points. Each request names one skin by `code`, and its `R` counterpart
 * carries `err` plus the reward, cost or leader data that results.
 */
import { int32, record, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C, Summoner_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const derma = serverModule('SummonerDerma');

/** Buys a skin. */
export class ActiveDerma_SummonerDerma_C2S extends derma.message({ code: uint32(1) }) {}
export class ActiveDermaR_SummonerDerma_S2C extends derma.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Changes the leader's skin. `code` is 0 for the default skin. */
export class WearDerma_SummonerDerma_C2S extends derma.message({ code: uint32(1) }) {}
/**
 * Returns the leader's data instead of a reward or cost, so field 2 differs in type from its
 * neighbours.
 */
export class WearDermaR_SummonerDerma_S2C extends derma.message({
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
}) {}

/** Claims the handbook points of a skin. */
export class GetDermaStarPoint_SummonerDerma_C2S extends derma.message({ code: uint32(1) }) {}
export class GetDermaStarPointR_SummonerDerma_S2C extends derma.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}
