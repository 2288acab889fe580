import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ShopProto from '#proxy/ShopProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { paid } from '../entity/paid';
import { ShopModule } from './ShopModule';

@ProxyRegister
export class ShopProxy extends proxy(ShopProto, {
  ...paid,
  info: (info, { type }) => ShopModule.Ins.updateShopInfo({ type, info }),
}) {
  static get Ins(): ShopProxy {
    return singleton(ShopProxy);
  }

  BuyGoodsRResponse({ clientReward }: ShopProto.BuyGoodsR_Shop_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }
}
