import { RewardList } from '#config/schema/entities';
import { ToyMakerEntryLO, ToyMakerPoolLO } from '#config/tables/toy';
import { GameMgr } from '#core/game/GameMgr';
import { ToyMachineType } from '#define/ToyMaker';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import { ShopModule } from '#module/shop/ShopModule';
import { CountPurpose, registerTokenExchange } from '#module/toyMaker/countPanel';
import { ToyMakerEventType, ToyMakerModule } from '#module/toyMaker/ToyMakerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Samples } from '../views';

const { Common, Senior } = ToyMachineType;

/**
 * Gives the player some tokens for the toy machine. The next free try is available at once if `isFree` is set,
 * otherwise later.
 */
function giveTokens(isFree = false): void {
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  const tokenCodes = [Common, Senior].map((type) => ToyMakerEntryLO.get(type)!.itemCosts!.triples[0][1]);
  BagModule.Ins.updateItemInfo(tokenCodes.map((code, i) => ({ code, num: [28, 12][i] })));
  registerTokenExchange(ToyMakerModule.Ins);
  const freeDt = isFree ? 0 : GameMgr.Ins.serverTime + 9378;
  ToyMakerModule.Ins.setMachineInfos([
    { code: Common, hTimes: 31, cTimes: isFree ? 1 : 0, freeDt, point: 310, grade: 5 },
    { code: Senior, hTimes: 27 },
  ]);
}

/** Replaces the server: the toy machine gives one prize after another. */
function mockGrab(): void {
  const pool = ToyMakerPoolLO.store.getValues().filter(({ type }) => type === Senior);
  let prizeIndex = 0;
  ToyMakerModule.Ins.grab = (code) => {
    const { rewards } = pool[prizeIndex++ % pool.length];
    ToyMakerModule.Ins.dispatchEvent(ToyMakerEventType.grabStart, code, code === Common);
    ToyMakerModule.Ins.runLater(0.1, () =>
      ToyMakerModule.Ins.toyMakerCallBack({}, ToyMakerEventType.toyMaker, rewards ?? new RewardList()),
    );
  };
}

export default {
  ToyMakerView: (urlParams = new URLSearchParams()) => {
    giveTokens(urlParams.has('free'));
    mockGrab();
  },
  ToyMakerPropView: (urlParams = new URLSearchParams()) => {
    giveTokens();
    ShopModule.Ins.getShopInfo = (type) =>
      void ShopModule.Ins.runLater(0, () =>
        ShopModule.Ins.updateShopInfo({ type, info: { buyRecords: toList([{ id: 1001 }, { id: 1002 }]) } }),
      );
    const type = urlParams.has('exchange') ? CountPurpose.Exchange : CountPurpose.Grab;
    return { type, toyMakerType: urlParams.has('senior') ? Senior : Common };
  },
} satisfies Samples;
