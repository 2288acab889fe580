import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as GuildTranscriptProto from '#proxy/GuildTranscriptProto';
import { awaitFight } from '../../battle/awaitFight';
import { costHandlers } from '../../entity/costHandlers';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

@ProxyRegister
export class GuildTranscriptProxy extends proxy(
  GuildTranscriptProto,
  {
    ...costHandlers,
    info: (info) => GuildModule.Ins.bosses.updateData({ info }),
    boss: (boss) => GuildModule.Ins.bosses.updateData({ boss }),
    killedId: (killedId) => GuildModule.Ins.bosses.markKilled(killedId),
    clientReward: (reward) => GuildModule.Ins.bosses.showReward(reward),
  },
  {
    info: (proxy, onEnd) => proxy.GetGuildTranscriptInfoRequest([], onEnd),
    ChallengeGuildTranscriptR: awaitFight(Battle.EBattleTypeGuildTranscript),
  },
) {
  static get Ins(): GuildTranscriptProxy {
    return singleton(GuildTranscriptProxy);
  }

  ChallengeGuildTranscriptRResponse({
    clientReward,
  }: GuildTranscriptProto.ChallengeGuildTranscriptR_GuildTranscript_S2C): void {
    GuildModule.Ins.dispatchEvent(Event.ChallengeGuildTranscriptRResponse, clientReward);
  }
}
