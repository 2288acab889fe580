import { ToyMakerEntryLO } from '#config/tables/toy';
import { GameMgr } from '#core/game/GameMgr';
import { ToyMachineType } from '#define/ToyMaker';
import { BagModule } from '#module/bag/BagModule';
import { CountFor, offerExchange } from '#module/toyMaker/exchange';
import { ToyMakerModule } from '#module/toyMaker/ToyMakerModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Samples } from '../views';

const { Common, Senior } = ToyMachineType;

/** Some tokens, and the next free grab in a while. */
function save(): void {
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  const tokens = [Common, Senior].map((type) => ToyMakerEntryLO.get(type)!.itemCosts!.triples[0][1]);
  BagModule.Ins.updateItemInfo(tokens.map((code, i) => ({ code, num: [28, 12][i] })));
  offerExchange();
  const freeDt = GameMgr.Ins.serverTime + 9378;
  ToyMakerModule.Ins.updateInfos([
    { code: Common, hTimes: 31, cTimes: 0, freeDt, point: 310, grade: 5 },
    { code: Senior, hTimes: 27 },
  ]);
}

export default {
  ToyMakerView: save,
  ToyMakerPropView: (address = new URLSearchParams()) => {
    save();
    const type = address.has('exchange') ? CountFor.Exchange : CountFor.Grab;
    return { type, toyMakerType: address.has('senior') ? Senior : Common };
  },
} satisfies Samples;
