import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { testChanges } from '#test/harness/testChanges';
import { ShopModule } from './ShopModule';
import { ShopProxy } from './ShopProxy';

const TYPE = Shop.ShopTypeRefresh;
const info = () => ShopModule.Ins.infoOf(TYPE);

testChanges('a shop', {
  prepare: (player) => advanceToStage(player, 241),
  readClientData: info,
  requests: {
    'goods are bought': () => {
      const { id, grid } = info()!.buyRecords[0];
      ShopProxy.Ins.BuyGoodsRequest({ id, grid, num: 1 });
    },
    'the goods are replaced': () => ShopProxy.Ins.RefreshGoodsRequest({ type: TYPE, round: info()?.round }),
  },
});
