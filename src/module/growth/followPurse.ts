import { PropertyColorLO } from '#config/tables/item';
import type { withCleanup } from '#extension/event/withCleanup';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { WalletModule } from '../wallet/WalletModule';

export type Owner = InstanceType<ReturnType<typeof withCleanup>>;

/** Lets a view follow whatever can pay for a step of growth: the method runs once for all that changed together. */
export function followPurse(owner: Owner, update: () => void): void {
  const updateSoon = () => owner.nextFrame(update);
  owner.listen(BagModule.Ins, BagModuleEventType.Update, updateSoon);
  for (const { type, code } of PropertyColorLO.store) {
    if (type === Entity.EEntityTypeMoney) owner.listen(WalletModule.Ins, code, updateSoon);
  }
}
