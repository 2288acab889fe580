import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { testChanges } from '#test/harness/testChanges';
import { GuildModule } from '../GuildModule';
import { GuildSkillProxy } from '../GuildSkillProxy';

const learnSkill = (professionType: Profession, level: number) =>
  GuildSkillProxy.Ins.LearnGuildSkillRequest({ professionType, type: 1, level });

testChanges('guild skills', {
  prepare(player) {
    joinGuild(player, getGuildForUpdate(player.world, 8));
    grant(player, [[Entity.EEntityTypeMoney, Money.EPropertyTypeDevote, 5000]]);
  },
  readClientData: () => {
    const { skillList, resetNum } = GuildModule.Ins.skills;
    return { skillList, resetNum };
  },
  requests: {
    'learns a skill': () => learnSkill(Profession.Warrior, 1),
    'upgrades the skill': () => learnSkill(Profession.Warrior, 2),
    'learns a skill of another profession': () => learnSkill(Profession.Shooter, 1),
    'resets the first profession': () =>
      GuildSkillProxy.Ins.ResetGuildSkillRequest({ professionType: Profession.Warrior, num: 1 }),
    'resets the other profession': () =>
      GuildSkillProxy.Ins.ResetGuildSkillRequest({ professionType: Profession.Shooter, num: 2 }),
  },
});
