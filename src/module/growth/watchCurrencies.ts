import { PropertyColorLO } from '#config/tables/item';
import type { withCleanup } from '#extension/event/withCleanup';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { WalletModule } from '../wallet/WalletModule';

export type CleanupOwner = InstanceType<ReturnType<typeof withCleanup>>;

/** Calls `update` when items or currencies that can pay for upgrades change, once for all changes of a frame. */
export function watchCurrencies(owner: CleanupOwner, update: () => void): void {
  const updateSoon = () => owner.runOnNextFrame(update);
  owner.listen(BagModule.Ins, BagModuleEventType.Update, updateSoon);
  for (const { type, code } of PropertyColorLO.store) {
    if (type === Entity.EEntityTypeMoney) owner.listen(WalletModule.Ins, code, updateSoon);
  }
}
