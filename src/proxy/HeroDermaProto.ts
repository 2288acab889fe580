import { int32, record, string, uint32 } from '#extension/socket/Field';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const derma = serverModule('HeroDerma');

/** Buys a skin. */
export class ActiveDerma_HeroDerma_C2S extends derma.message({ code: uint32(1) }) {}
export class ActiveDermaR_HeroDerma_S2C extends derma.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Changes a hero's skin. `code` is 0 for the default skin. */
export class WearDerma_HeroDerma_C2S extends derma.message({ heroUuid: string(1), code: uint32(2) }) {}
export class WearDermaR_HeroDerma_S2C extends derma.message({ err: int32(1) }) {}

/** Claims the handbook points of a skin. */
export class GetDermaStarPoint_HeroDerma_C2S extends derma.message({ code: uint32(1) }) {}
export class GetDermaStarPointR_HeroDerma_S2C extends derma.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}
