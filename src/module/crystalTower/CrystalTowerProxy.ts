import { RewardList } from '#config/schema/entities';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as CrystalTowerProto from '#proxy/CrystalTowerProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { CrystalTowerModule } from './CrystalTowerModule';

@ProxyRegister
export class CrystalTowerProxy extends proxy(
  CrystalTowerProto,
  { ...costHandlers, info: (info) => CrystalTowerModule.Ins.updateInfo(info) },
  { info: (proxy, done) => proxy.GetCrystalTowerInfoRequest([], done) },
) {
  static get Ins(): CrystalTowerProxy {
    return singleton(CrystalTowerProxy);
  }

  /** Adds the contents to the player's amounts at once. The miner's animation only shows them. */
  OpenCrystalRResponse({ clientReward }: CrystalTowerProto.OpenCrystalR_CrystalTower_S2C, [num]: CacheArgs): void {
    EntityDataParser.Ins.applyReward(clientReward);
    const prizes = EntityDataParser.Ins.getRewardFromSClientReward(clientReward)?.rewardList ?? new RewardList();
    CrystalTowerModule.Ins.onOpened(prizes, Number(num));
  }

  ExchangeCrystalRResponse({ clientReward }: CrystalTowerProto.ExchangeCrystalR_CrystalTower_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  GetCrystalTowerRewardRResponse({ clientReward }: CrystalTowerProto.GetCrystalTowerRewardR_CrystalTower_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
