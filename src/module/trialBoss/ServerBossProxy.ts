import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ServerBossProto from '#proxy/ServerBossProto';
import { paid } from '../entity/paid';
import { ServerBossModule } from './ServerBossModule';

@ProxyRegister
export class ServerBossProxy extends proxy(ServerBossProto, {
  ...paid,
  bossInfo: (info) => {
    ServerBossModule.Ins.bossInfo = info;
  },
  guildInfo: (info) => {
    ServerBossModule.Ins.guildInfo = info;
  },
  info: (info) => ServerBossModule.Ins.updateInfo(info),
}) {
  static get Ins(): ServerBossProxy {
    return singleton(ServerBossProxy);
  }

  ChallengeRResponse(outcome: ServerBossProto.ChallengeR_ServerBoss_S2C): void {
    ServerBossModule.Ins.takeOutcome(outcome);
  }
}
