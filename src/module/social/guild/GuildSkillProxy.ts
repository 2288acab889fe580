import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildSkillProto from '#proxy/GuildSkillProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { GuildModule } from './GuildModule';

@ProxyRegister
export class GuildSkillProxy extends proxy(GuildSkillProto) {
  static get Ins(): GuildSkillProxy {
    return singleton(GuildSkillProxy);
  }

  GetGuildSkillInfoRResponse(answer: GuildSkillProto.GetGuildSkillInfoR_GuildSkill_S2C): void {
    GuildModule.Ins.skills.take(answer);
  }

  LearnGuildSkillRResponse({ skill, clientCost }: GuildSkillProto.LearnGuildSkillR_GuildSkill_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    if (skill) GuildModule.Ins.skills.put(skill);
  }

  ResetGuildSkillRResponse(answer: GuildSkillProto.ResetGuildSkillR_GuildSkill_S2C): void {
    GuildModule.Ins.skills.take(answer);
    EntityDataParser.Ins.handleClientRewardAndCost(answer.clientReward, answer.clientCost, true);
  }
}
