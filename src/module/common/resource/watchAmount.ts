/*
 * Picks the module that reports changes for the given entity type, registers the handler there and
 * returns a function that undoes exactly this registration.
 */
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BagModule } from '../../bag/BagModule';
import { PlayerModule } from '../../player/PlayerModule';
import { PlayerModuleEventType } from '../../player/PlayerModuleEventType';
import { WalletModule } from '../../wallet/WalletModule';

/** Calls the handler whenever the player's amount of an entity changes, until the result is called. */
export function watchAmount(type: number, code: number, handler: () => void): () => void {
  // A new object for each call, passed both when adding and when removing, so that every watch has
  // an owner of its own.
  const owner = {};
  switch (type) {
    case Entity.EEntityTypeMoney:
      WalletModule.Ins.addListener(code, handler, owner);
      return () => WalletModule.Ins.removeListener(code, handler, owner);
    case Entity.EEntityTypeItem:
      BagModule.Ins.addItemListen(code, handler, owner);
      return () => BagModule.Ins.removeItemListen(code, handler, owner);
    // Experience is a single value, so `code` plays no part.
    case Entity.EEntityTypeExp:
      PlayerModule.Ins.addListener(PlayerModuleEventType.ExpUpdate, handler, owner);
      return () => PlayerModule.Ins.removeListener(PlayerModuleEventType.ExpUpdate, handler, owner);
    // For other types the handler is never called, but callers can still call the result.
    default:
      return () => {};
  }
}
