import { int32, record } from '#extension/socket/Field';
import { Summoner_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const summoner = serverModule('Summoner');

export class GetSummonerInfo_Summoner_C2S extends summoner.message({}) {}
export class GetSummonerInfoR_Summoner_S2C extends summoner.message({
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
}) {}
