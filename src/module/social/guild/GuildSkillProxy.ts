import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildSkillProto from '#proxy/GuildSkillProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { paid } from '../../entity/paid';
import { GuildModule } from './GuildModule';

@ProxyRegister
export class GuildSkillProxy extends proxy(GuildSkillProto, {
  ...paid,
  skill: (skill) => GuildModule.Ins.skills.put(skill),
}) {
  static get Ins(): GuildSkillProxy {
    return singleton(GuildSkillProxy);
  }

  GetGuildSkillInfoRResponse(answer: GuildSkillProto.GetGuildSkillInfoR_GuildSkill_S2C): void {
    GuildModule.Ins.skills.take(answer);
  }

  ResetGuildSkillRResponse(answer: GuildSkillProto.ResetGuildSkillR_GuildSkill_S2C): void {
    GuildModule.Ins.skills.take(answer);
    EntityDataParser.Ins.handleClientRewardAndCost(answer.clientReward, undefined, true);
  }
}
