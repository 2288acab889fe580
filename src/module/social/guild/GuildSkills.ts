import { type GrowthStep, getCanUpLevelAndCostInfo } from '#config/growth/GrowthStep';
import { getGuildSkills, getNextSkillRow, type SkillLevels, skillRowsOf } from '#config/guild/skills';
import type { GuildSkillLO } from '#config/tables/guild';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GuildSkill_GameDef_S2C as GuildSkill } from '#proxy/GameDefProto';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { GuildModuleEventType as Event, type GuildModule } from './GuildModule';
import { GuildSkillProxy } from './GuildSkillProxy';

/** Red dot type for the skills of each profession. */
export const SKILL_NOTICES: Readonly<Record<number, number>> = {
  [Profession.Warrior]: NoticeType.GuildWarriorSkill,
  [Profession.Enchanter]: NoticeType.GuildEnchanterSkill,
  [Profession.Assassinator]: NoticeType.GuildAssassinatorSkill,
  [Profession.Pastor]: NoticeType.GuildPastorSkill,
  [Profession.Assistor]: NoticeType.GuildAssistorSkill,
  [Profession.Shooter]: NoticeType.GuildShooterSkill,
};

/** Maximum number of levels per tap. */
const UpLevelMaxNum = 5;

/** The player's guild skills, and which of them can be learnt now. */
export class GuildSkills {
  /** Guild skills that the player has learnt. Undefined until the server has answered. */
  skillList: readonly GuildSkill[] | undefined;
  /** Number of times that the player has reset the guild skills. */
  resetNum = 0;

  constructor(private readonly guild: GuildModule) {}

  get guildSkillCfg() {
    return getGuildSkills();
  }

  onEnterGame(): void {
    const { guild } = this;
    const update = () => NoticeMgr.Ins.updateNotice(Object.values(SKILL_NOTICES));
    for (const [profession, notice] of Object.entries(SKILL_NOTICES)) {
      guild.addCleanup(
        NoticeMgr.Ins.registerCB(notice, () => this._checkSkillRPByType(Number(profession)), this, Module.Guild),
      );
    }
    NoticeMgr.Ins.setChildType(NoticeType.GuildSkill, Object.values(SKILL_NOTICES));
    watchCurrencies(guild, update);
    guild.listen(guild, Event.GuildDetailUpdate, update);
    guild.listen(guild, Event.GuildSkillUpdate, update);
    fetchWhenUnlocked(guild, Module.Guild, () => GuildSkillProxy.Ins.GetGuildSkillInfoRequest());
  }

  clear(): void {
    this.skillList = undefined;
    this.resetNum = 0;
  }

  setData({ skills, resetNum = 0 }: { readonly skills?: Iterable<GuildSkill>; readonly resetNum?: number }): void {
    this.skillList = [...(skills ?? [])];
    this.resetNum = resetNum;
    this.guild.dispatchEvent(Event.GuildSkillUpdate);
  }

  /** Adds a learnt skill, or replaces its old level. */
  updateSkill(skill: GuildSkill): void {
    const otherSkills = this.skillList?.filter((each) => !isSameSkill(each, skill)) ?? [];
    this.skillList = [...otherSkills, skill];
    this.guild.dispatchEvent(Event.LearnGuildSkillRResponse, skill);
    this.guild.dispatchEvent(Event.GuildSkillUpdate);
  }

  getLevelsByType(profession: Profession): SkillLevels {
    const learntSkills = this.skillList?.filter(({ professionType }) => professionType === profession) ?? [];
    return Object.fromEntries(learntSkills.map(({ type = 0, level = 0 }) => [type, level]));
  }

  getSkillLevel(profession: Profession, type: number): number {
    return this.getLevelsByType(profession)[type] ?? 0;
  }

  /** Whether the guild's level is high enough for the skill and the player can pay for it. */
  checkEnough({ costs, guildLevel }: GuildSkillLO): boolean {
    return guildLevel <= this.guildLevel && EntityDataLoader.Ins.checkEnough(costs?.triples ?? []);
  }

  /** Returns the next upgrade of a skill: as many levels as the guild's level and the player's items allow. */
  getNextUpgrade(profession: Profession, type: number): GrowthStep {
    const rows = skillRowsOf(profession, type);
    const level = this.getSkillLevel(profession, type);
    const unlockedLevels = rows.filter(({ guildLevel }) => guildLevel <= this.guildLevel).length;
    return getCanUpLevelAndCostInfo(
      level,
      Math.min(unlockedLevels, level + UpLevelMaxNum),
      (from) => rows[from]?.costs?.triples ?? [],
      (cost) => EntityDataLoader.Ins.checkEnough(cost),
    );
  }

  /**
   * Whether the player can pay for the next level of any skill of the profession. A skill counts even if it requires
   * another skill first, because the player can pay for that other skill, too.
   */
  _checkSkillRPByType(profession: Profession): boolean {
    if (!this.skillList || !this.guild.isJoinGuild()) return false;
    const levels = this.getLevelsByType(profession);
    const types = [...(this.guildSkillCfg.get(profession)?.keys() ?? [])];
    return types.some((type) => {
      const nextRow = getNextSkillRow(profession, type, levels);
      return nextRow !== undefined && this.checkEnough(nextRow);
    });
  }

  private get guildLevel(): number {
    return this.guild.playerGuildDetail?.guild?.level ?? 0;
  }
}

export const isSameSkill = (first: GuildSkill, second: GuildSkill): boolean =>
  first.professionType === second.professionType && first.type === second.type;
