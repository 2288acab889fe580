import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as RuneProto from '#proxy/RuneProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { RuneModule, RuneModuleEventType } from './RuneModule';

/** Runes come by pushes before the answers. */
@ProxyRegister
export class RuneProxy extends proxy(RuneProto) {
  static get Ins(): RuneProxy {
    return singleton(RuneProxy);
  }

  GetRuneInfoRResponse({ runeList }: RuneProto.GetRuneInfoR_Rune_S2C): void {
    RuneModule.Ins.updateRunes(runeList ?? [], true);
  }

  PutOnRuneRResponse(): void {
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutAndDown);
  }

  PutDownRuneRResponse(): void {
    this.tellPutDown();
  }

  PutDownAllRuneRResponse(): void {
    this.tellPutDown();
  }

  ResolveRuneRResponse({ clientReward }: RuneProto.ResolveRuneR_Rune_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  RuneListPPush({ runeList }: RuneProto.RuneListP_Rune_S2C): void {
    RuneModule.Ins.updateRunes(runeList ?? []);
  }

  private tellPutDown(): void {
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutDownEvent);
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutAndDown);
  }
}
