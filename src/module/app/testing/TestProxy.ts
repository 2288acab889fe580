import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TestProto from '#proxy/TestProto';
import { EntityDataParser } from '../../entity/EntityDataParser';

@ProxyRegister
export class TestProxy extends proxy(TestProto) {
  static get Ins(): TestProxy {
    return singleton(TestProxy);
  }

  MakeTestOperRResponse({ clientReward }: TestProto.MakeTestOperR_Test_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
