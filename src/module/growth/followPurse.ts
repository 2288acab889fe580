import type { owning } from '#extension/event/owning';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { WalletModule } from '../wallet/WalletModule';

export type Owner = InstanceType<ReturnType<typeof owning>>;

/** Lets a view follow whatever can pay for a step of growth: the method runs once for all that changed together. */
export function followPurse(owner: Owner, update: () => void): void {
  const updateSoon = () => owner.soon(update);
  owner.listen(BagModule.Ins, BagModuleEventType.Update, updateSoon);
  for (const money of [Money.EPropertyTypeGold, Money.EPropertyTypeDiamond]) {
    owner.listen(WalletModule.Ins, money, updateSoon);
  }
}
