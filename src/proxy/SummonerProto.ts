import { int32, record } from '#extension/socket/Field';
import { protoModule } from '#extension/socket/ProtoModule';
import { Summoner_GameDef_S2C } from './GameDefProto';

const summoner = protoModule('Summoner', 134);

export class GetSummonerInfo_Summoner_C2S extends summoner.message({}) {}
export class GetSummonerInfoR_Summoner_S2C extends summoner.message({
  err: int32(1),
  info: record(2, () => Summoner_GameDef_S2C),
}) {}
