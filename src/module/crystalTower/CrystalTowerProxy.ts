import { RewardList } from '#config/schema/entities';
import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as CrystalTowerProto from '#proxy/CrystalTowerProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { CrystalTowerModule } from './CrystalTowerModule';

@ProxyRegister
export class CrystalTowerProxy extends proxy(CrystalTowerProto) {
  static get Ins(): CrystalTowerProxy {
    return singleton(CrystalTowerProxy);
  }

  GetCrystalTowerInfoRResponse({ info }: CrystalTowerProto.GetCrystalTowerInfoR_CrystalTower_S2C): void {
    CrystalTowerModule.Ins.updateInfo(info);
  }

  /** The player has the prizes at once; the miner only takes his time to show them. */
  OpenCrystalRResponse(message: CrystalTowerProto.OpenCrystalR_CrystalTower_S2C, [num]: Cache): void {
    const { clientCost, clientReward, info } = message;
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost);
    CrystalTowerModule.Ins.updateInfo(info);
    const prizes = EntityDataParser.Ins.getRewardFromSClientReward(clientReward)?.rewardList ?? new RewardList();
    CrystalTowerModule.Ins.onOpened(prizes, Number(num));
  }

  ExchangeCrystalRResponse(message: CrystalTowerProto.ExchangeCrystalR_CrystalTower_S2C): void {
    this.take(message);
  }

  GetCrystalTowerRewardRResponse(message: CrystalTowerProto.GetCrystalTowerRewardR_CrystalTower_S2C): void {
    this.take(message);
  }

  private take({ clientCost, clientReward, info }: CrystalTowerProto.ExchangeCrystalR_CrystalTower_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost, true);
    CrystalTowerModule.Ins.updateInfo(info);
  }
}
