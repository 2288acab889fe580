import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TrialBossProto from '#proxy/TrialBossProto';
import { TrialBossModule } from './TrialBossModule';

@ProxyRegister
export class TrialBossProxy extends proxy(TrialBossProto, { info: (info) => TrialBossModule.Ins.updateInfo(info) }) {
  static get Ins(): TrialBossProxy {
    return singleton(TrialBossProxy);
  }

  ChallengeRResponse(outcome: TrialBossProto.ChallengeR_TrialBoss_S2C): void {
    TrialBossModule.Ins.takeOutcome(outcome);
  }
}
