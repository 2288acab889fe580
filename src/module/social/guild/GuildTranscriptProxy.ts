import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildTranscriptProto from '#proxy/GuildTranscriptProto';
import { paid } from '../../entity/paid';
import { GuildModuleEventType as Event, GuildModule } from './GuildModule';

@ProxyRegister
export class GuildTranscriptProxy extends proxy(GuildTranscriptProto, paid) {
  static get Ins(): GuildTranscriptProxy {
    return singleton(GuildTranscriptProxy);
  }

  GetGuildTranscriptInfoRResponse({
    info,
    boss,
  }: GuildTranscriptProto.GetGuildTranscriptInfoR_GuildTranscript_S2C): void {
    GuildModule.Ins.bosses.tell({ info, boss });
  }

  /** The fight pays the reward. */
  ChallengeGuildTranscriptRResponse({
    info,
    boss,
  }: GuildTranscriptProto.ChallengeGuildTranscriptR_GuildTranscript_S2C): void {
    GuildModule.Ins.bosses.tell({ info, boss });
    GuildModule.Ins.dispatchEvent(Event.ChallengeGuildTranscriptRResponse);
  }

  GuildTranscriptBossPPush({
    killedId = 0,
    boss,
  }: GuildTranscriptProto.GuildTranscriptBossP_GuildTranscript_S2C): void {
    GuildModule.Ins.bosses.tellBoss(killedId, boss);
  }
}
