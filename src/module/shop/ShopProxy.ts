import { ShopLO } from '#config/tables/shop';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ShopProto from '#proxy/ShopProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ShopModule } from './ShopModule';

@ProxyRegister
export class ShopProxy extends proxy(
  ShopProto,
  {
    ...costHandlers,
    info: (info, { type }) => ShopModule.Ins.updateShopInfo({ type, info }),
  },
  {
    // A purchase request contains the id of the goods but not their shop, so the shop is looked up in the table.
    info: (proxy, done, { id = 0, type = ShopLO.get(id)?.type }) => proxy.GetShopInfoRequest({ type }, [], done),
  },
) {
  static get Ins(): ShopProxy {
    return singleton(ShopProxy);
  }

  BuyGoodsRResponse({ clientReward }: ShopProto.BuyGoodsR_Shop_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
