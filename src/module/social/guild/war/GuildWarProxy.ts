import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildWarProto from '#proxy/GuildWarProto';
import { GuildWarModule } from './GuildWarModule';

@ProxyRegister
export class GuildWarProxy extends proxy(GuildWarProto) {
  static get Ins(): GuildWarProxy {
    return singleton(GuildWarProxy);
  }

  GetGuildWarInfoRResponse({ info }: GuildWarProto.GetGuildWarInfoR_GuildWar_S2C): void {
    GuildWarModule.Ins.setStanding(info);
  }

  GuildWarInfoPPush({ info }: GuildWarProto.GuildWarInfoP_GuildWar_S2C): void {
    GuildWarModule.Ins.setStanding(info);
  }

  GetAllRoundStatusDtRResponse({ rounds }: GuildWarProto.GetAllRoundStatusDtR_GuildWar_S2C): void {
    GuildWarModule.Ins.setRounds([...(rounds ?? [])]);
  }

  GetBattleRecordRResponse({ info }: GuildWarProto.GetBattleRecordR_GuildWar_S2C): void {
    GuildWarModule.Ins.setRecords(info);
  }

  GetBattleListRResponse(answer: GuildWarProto.GetBattleListR_GuildWar_S2C): void {
    GuildWarModule.Ins.setMatches(answer);
  }

  GetBattleDetailRResponse({ info }: GuildWarProto.GetBattleDetailR_GuildWar_S2C): void {
    GuildWarModule.Ins.meet(info);
  }
}
