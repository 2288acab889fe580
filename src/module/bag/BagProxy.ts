import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as BagProto from '#proxy/BagProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { BagModule, BagModuleEventType } from './BagModule';

@ProxyRegister
export class BagProxy extends proxy(BagProto) {
  static get Ins(): BagProxy {
    return singleton(BagProxy);
  }

  GetPlayerItemRResponse({ items }: BagProto.GetPlayerItemR_Bag_S2C): void {
    BagModule.Ins.updateItemInfo(items ?? []);
  }

  UsePropRResponse(answer: BagProto.UsePropR_Bag_S2C): void {
    applyRewardAndCost(answer);
    BagModule.Ins.dispatchEvent(BagModuleEventType.UseBagItem);
  }

  UsePropBySortRResponse(answer: BagProto.UsePropBySortR_Bag_S2C): void {
    this.UsePropRResponse(answer);
  }

  CompoundRResponse(answer: BagProto.CompoundR_Bag_S2C): void {
    applyRewardAndCost(answer);
    BagModule.Ins.dispatchEvent(BagModuleEventType.CompoundBagItem);
  }

  SellPropRResponse(answer: BagProto.SellPropR_Bag_S2C): void {
    applyRewardAndCost(answer);
  }
}

function applyRewardAndCost({ clientReward, clientCost }: BagProto.UsePropR_Bag_S2C): void {
  EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost, true);
}
