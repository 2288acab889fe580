import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as RuneProto from '#proxy/RuneProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { RuneModule, RuneModuleEventType } from './RuneModule';

@ProxyRegister
export class RuneProxy extends proxy(
  RuneProto,
  {
    runeList: (runes, message) => RuneModule.Ins.updateRunes(runes, message instanceof RuneProto.GetRuneInfoR_Rune_S2C),
  },
  { runeList: (proxy, onEnd) => proxy.GetRuneInfoRequest([], onEnd) },
) {
  static get Ins(): RuneProxy {
    return singleton(RuneProxy);
  }

  PutOnRuneRResponse(): void {
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutAndDown);
  }

  PutDownRuneRResponse(): void {
    this.dispatchPutDown();
  }

  PutDownAllRuneRResponse(): void {
    this.dispatchPutDown();
  }

  ResolveRuneRResponse({ clientReward }: RuneProto.ResolveRuneR_Rune_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  private dispatchPutDown(): void {
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutDownEvent);
    RuneModule.Ins.dispatchEvent(RuneModuleEventType.RunePutAndDown);
  }
}
