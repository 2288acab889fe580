import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as MagicalProto from '#proxy/MagicalProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { MagicalModule } from './MagicalModule';

@ProxyRegister
export class MagicalProxy extends proxy(
  MagicalProto,
  {
    ...costHandlers,
    magicalList: (list, message) =>
      message instanceof MagicalProto.GetMagicalInfoR_Magical_S2C
        ? MagicalModule.Ins.updateAll(message)
        : MagicalModule.Ins.updateMagicalByList(list),
  },
  { magicalList: (proxy, done) => proxy.GetMagicalInfoRequest([], done) },
) {
  static get Ins(): MagicalProxy {
    return singleton(MagicalProxy);
  }

  RollbackMagicalRResponse({ clientReward }: MagicalProto.RollbackMagicalR_Magical_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  ActivateMagicalHandbookRResponse(message: MagicalProto.ActivateMagicalHandbookR_Magical_S2C): void {
    EntityDataParser.Ins.applyReward(message.clientReward);
    MagicalModule.Ins.updatePoints(message.pointList ?? []);
  }

  MagicalHistoryListPPush({ historyList }: MagicalProto.MagicalHistoryListP_Magical_S2C): void {
    MagicalModule.Ins.addHistory(historyList ?? []);
  }
}
