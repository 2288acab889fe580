import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GashaponProto from '#proxy/GashaponProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { GashaponModule } from './GashaponModule';

@ProxyRegister
export class GashaponProxy extends proxy(GashaponProto, paid) {
  static get Ins(): GashaponProxy {
    return singleton(GashaponProxy);
  }

  GetGashaponInfoRResponse({ infos }: GashaponProto.GetGashaponInfoR_Gashapon_S2C): void {
    for (const info of infos ?? []) GashaponModule.Ins.updateInfo(info);
  }

  /** The player has it all at once; the show only takes its time. */
  DrawRResponse({ clientReward, infos, catches }: GashaponProto.DrawR_Gashapon_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
    for (const info of infos ?? []) GashaponModule.Ins.updateInfo(info);
    GashaponModule.Ins.onDrawn(catches ?? []);
  }
}
