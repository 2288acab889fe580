import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as MagicalProto from '#proxy/MagicalProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { MagicalModule } from './MagicalModule';

/** 神器 come by pushes before the answers: these bring what was paid or given back. */
@ProxyRegister
export class MagicalProxy extends proxy(MagicalProto, paid) {
  static get Ins(): MagicalProxy {
    return singleton(MagicalProxy);
  }

  GetMagicalInfoRResponse(message: MagicalProto.GetMagicalInfoR_Magical_S2C): void {
    MagicalModule.Ins.updateAll(message);
  }

  RollbackMagicalRResponse({ clientReward }: MagicalProto.RollbackMagicalR_Magical_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  PushMagicalListPPush({ magicalList }: MagicalProto.PushMagicalListP_Magical_S2C): void {
    MagicalModule.Ins.updateMagicalByList(magicalList ?? []);
  }

  ActivateMagicalHandbookRResponse(message: MagicalProto.ActivateMagicalHandbookR_Magical_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(message.clientReward);
    MagicalModule.Ins.updatePoints(message.pointList ?? []);
  }

  MagicalHistoryListPPush({ historyList }: MagicalProto.MagicalHistoryListP_Magical_S2C): void {
    MagicalModule.Ins.addHistory(historyList ?? []);
  }
}
