import { HangUpModule } from '#module/hangUp/HangUpModule';
import { touchGoldModule } from '#module/touchGold/touchModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Samples } from '../views';

const BASE_AMOUNT = 368_000;
const RATES = [100, 150, 100, 300, 100, 200, 100, 100, 150, 100];

export default {
  TouchGoldView: () => {
    HangUpModule.Ins.updateChallengeInfo({ sectionId: 68, round: 1 });
    WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
    touchGoldModule.Ins.updateInfo({ freeTimes: 1, buyTimes: 3 });
  },
  TouchGoldRewardView: () => RATES.map((rate) => ({ rate, num: (BASE_AMOUNT * rate) / 100 })),
} satisfies Samples;
