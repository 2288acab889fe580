import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as EquipProto from '#proxy/EquipProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HeroEquipModule } from './HeroEquipModule';

@ProxyRegister
export class EquipProxy extends proxy(
  EquipProto,
  {
    ...costHandlers,
    equipList: (list, message) =>
      HeroEquipModule.Ins.store.update(list, message instanceof EquipProto.GetEquipInfoR_Equip_S2C),
  },
  { equipList: (proxy, done) => proxy.GetEquipInfoRequest([], done) },
) {
  static get Ins(): EquipProxy {
    return singleton(EquipProxy);
  }

  RollBackEquipRResponse({ clientReward }: EquipProto.RollBackEquipR_Equip_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  OneKeyRollBackEquipRResponse({ clientReward }: EquipProto.OneKeyRollBackEquipR_Equip_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
