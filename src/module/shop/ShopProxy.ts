import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ShopProto from '#proxy/ShopProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ShopModule } from './ShopModule';

@ProxyRegister
export class ShopProxy extends proxy(ShopProto) {
  static get Ins(): ShopProxy {
    return singleton(ShopProxy);
  }

  GetShopInfoRResponse(message: ShopProto.GetShopInfoR_Shop_S2C): void {
    ShopModule.Ins.updateShopInfo(message);
  }

  BuyGoodsRResponse({ clientReward, clientCost, ...shop }: ShopProto.BuyGoodsR_Shop_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, clientCost, true);
    ShopModule.Ins.updateShopInfo(shop);
  }

  RefreshGoodsRResponse({ clientCost, ...shop }: ShopProto.RefreshGoodsR_Shop_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    ShopModule.Ins.updateShopInfo(shop);
  }

  ShopRefreshPPush(shop: ShopProto.ShopRefreshP_Shop_S2C): void {
    ShopModule.Ins.updateShopInfo(shop);
  }
}
