import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as GuildSkillProto from '#proxy/GuildSkillProto';
import { costHandlers } from '../../entity/costHandlers';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { GuildModule } from './GuildModule';

@ProxyRegister
export class GuildSkillProxy extends proxy(
  GuildSkillProto,
  { ...costHandlers, skill: (skill) => GuildModule.Ins.skills.updateSkill(skill) },
  { resetNum: (proxy, onEnd) => proxy.GetGuildSkillInfoRequest([], onEnd) },
) {
  static get Ins(): GuildSkillProxy {
    return singleton(GuildSkillProxy);
  }

  GetGuildSkillInfoRResponse(answer: GuildSkillProto.GetGuildSkillInfoR_GuildSkill_S2C): void {
    GuildModule.Ins.skills.setData(answer);
  }

  /**
   * Updates the skills after a reset. Some servers don't send the remaining skills with this answer, so these skills
   * are requested separately.
   */
  ResetGuildSkillRResponse(answer: GuildSkillProto.ResetGuildSkillR_GuildSkill_S2C): void {
    if (answer.resetNum) GuildModule.Ins.skills.setData(answer);
    EntityDataParser.Ins.applyAndShowReward(answer.clientReward);
  }
}
