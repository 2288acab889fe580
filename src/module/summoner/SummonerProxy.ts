import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as SummonerProto from '#proxy/SummonerProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { SummonerModule } from './SummonerModule';
import { SummonerSkinModule } from './SummonerSkinModule';

@ProxyRegister
export class SummonerProxy extends proxy(SummonerProto) {
  static get Ins(): SummonerProxy {
    return singleton(SummonerProxy);
  }

  GetSummonerInfoRResponse({ info, dermaList }: SummonerProto.GetSummonerInfoR_Summoner_S2C): void {
    SummonerSkinModule.Ins.updateSkins(dermaList ?? []);
    SummonerModule.Ins.updateSummonerInfo(info);
  }

  UpGradeSummonerRResponse(message: SummonerProto.UpGradeSummonerR_Summoner_S2C): void {
    afterStep(message);
  }

  UpSectionSummonerRResponse(message: SummonerProto.UpSectionSummonerR_Summoner_S2C): void {
    afterStep(message);
  }

  ActivateDestinyRResponse(message: SummonerProto.ActivateDestinyR_Summoner_S2C): void {
    afterStep(message);
  }

  ChangeDestinyFormationRResponse({ info }: SummonerProto.ChangeDestinyFormationR_Summoner_S2C): void {
    SummonerModule.Ins.updateSummonerInfo(info);
  }
}

function afterStep({ info, clientCost }: SummonerProto.UpGradeSummonerR_Summoner_S2C): void {
  EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
  SummonerModule.Ins.updateSummonerInfo(info);
}
