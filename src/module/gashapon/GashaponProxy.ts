import { toRecord } from '#config/schema/entities';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GashaponProto from '#proxy/GashaponProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { rewardTriples } from '../entity/rewardTriples';
import { GashaponModule } from './GashaponModule';

@ProxyRegister
export class GashaponProxy extends proxy(GashaponProto, costHandlers) {
  static get Ins(): GashaponProxy {
    return singleton(GashaponProxy);
  }

  GetGashaponInfoRResponse({ infos }: GashaponProto.GetGashaponInfoR_Gashapon_S2C): void {
    for (const info of infos ?? []) GashaponModule.Ins.updateInfo(info);
  }

  /**
   * Adds the reward at once, before the animation. Some servers only send the total reward, without a list of the
   * single draws.
   */
  DrawRResponse({ clientReward, infos, catches }: GashaponProto.DrawR_Gashapon_S2C): void {
    EntityDataParser.Ins.applyReward(clientReward);
    for (const info of infos ?? []) GashaponModule.Ins.updateInfo(info);
    GashaponModule.Ins.onDrawn(catches ?? rewardTriples(clientReward).map((triple) => ({ prize: toRecord(triple) })));
  }
}
