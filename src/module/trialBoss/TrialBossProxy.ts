import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as TrialBossProto from '#proxy/TrialBossProto';
import { TrialBossModule } from './TrialBossModule';

@ProxyRegister
export class TrialBossProxy extends proxy(TrialBossProto) {
  static get Ins(): TrialBossProxy {
    return singleton(TrialBossProxy);
  }

  GetTrialBossInfoRResponse({ info }: TrialBossProto.GetTrialBossInfoR_TrialBoss_S2C): void {
    TrialBossModule.Ins.updateInfo(info);
  }

  ChallengeRResponse({ info, ...outcome }: TrialBossProto.ChallengeR_TrialBoss_S2C): void {
    TrialBossModule.Ins.takeOutcome(outcome);
    TrialBossModule.Ins.updateInfo(info);
  }
}
