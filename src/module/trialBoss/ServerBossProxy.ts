import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as ServerBossProto from '#proxy/ServerBossProto';
import { awaitFight } from '../battle/awaitFight';
import { costHandlers } from '../entity/costHandlers';
import { ServerBossModule } from './ServerBossModule';

@ProxyRegister
export class ServerBossProxy extends proxy(
  ServerBossProto,
  {
    ...costHandlers,
    bossInfo: (info) => {
      ServerBossModule.Ins.bossInfo = info;
    },
    guildInfo: (info) => {
      ServerBossModule.Ins.guildInfo = info;
    },
    info: (info) => ServerBossModule.Ins.updateInfo(info),
  },
  {
    info: (proxy, done) => proxy.GetServerBossInfoRequest([], done),
    ChallengeR: awaitFight(Battle.EBattleTypeServerBoss),
  },
) {
  static get Ins(): ServerBossProxy {
    return singleton(ServerBossProxy);
  }
}
