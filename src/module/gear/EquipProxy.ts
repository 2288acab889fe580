import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as EquipProto from '#proxy/EquipProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { HeroEquipModule } from './HeroEquipModule';

/** Changed pieces come by pushes before the answers: these bring what was paid or given back. */
@ProxyRegister
export class EquipProxy extends proxy(EquipProto, paid) {
  static get Ins(): EquipProxy {
    return singleton(EquipProxy);
  }

  GetEquipInfoRResponse({ equipList }: EquipProto.GetEquipInfoR_Equip_S2C): void {
    HeroEquipModule.Ins.addEquipList(equipList ?? []);
  }

  EquipListPPush({ equipList }: EquipProto.EquipListP_Equip_S2C): void {
    HeroEquipModule.Ins.addEquipList(equipList ?? []);
  }

  RollBackEquipRResponse({ clientReward }: EquipProto.RollBackEquipR_Equip_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  OneKeyRollBackEquipRResponse({ clientReward }: EquipProto.OneKeyRollBackEquipR_Equip_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }
}
