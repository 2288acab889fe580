/*
 * Routes guild war messages into `GuildWarModule` and keeps no state here. The two tables given to
 * `proxy` cover standing and info, and the response methods hand over rounds, battle records and
 * the match list.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildWarProto from '#proxy/GuildWarProto';
import { GuildWarModule } from './GuildWarModule';

@ProxyRegister
export class GuildWarProxy extends proxy(
  GuildWarProto,
  {
    standing: (standing) => GuildWarModule.Ins.setLeagueInfo(standing),
    info: (records) => GuildWarModule.Ins.addCompetitors(records),
  },
  { standing: (proxy, onEnd) => proxy.GetGuildWarInfoRequest([], onEnd) },
) {
  static get Ins(): GuildWarProxy {
    return singleton(GuildWarProxy);
  }

  GetAllRoundStatusDtRResponse({ rounds }: GuildWarProto.GetAllRoundStatusDtR_GuildWar_S2C): void {
    // A missing list becomes an empty one, and the copy means the module gets an array separate
    // from the message.
    GuildWarModule.Ins.setRounds([...(rounds ?? [])]);
  }

  GetBattleRecordRResponse({ routes }: GuildWarProto.GetBattleRecordR_GuildWar_S2C): void {
    GuildWarModule.Ins.setRecords([...(routes ?? [])]);
  }

  GetBattleListRResponse(answer: GuildWarProto.GetBattleListR_GuildWar_S2C): void {
    GuildWarModule.Ins.setMatches(answer);
  }
}
