import {
  getNextResetRow,
  getNextSkillRow,
  getSkillAttributes,
  getTotalSkillCost,
  hasRequiredSkills,
  priceOfSkill,
  type SkillLevels,
  skillRowsOf,
} from '#config/guild/skills';
import { HeroLO } from '#config/tables/hero';
import * as GuildSkillProto from '#proxy/GuildSkillProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { memoized, playerState } from '#sandbox/core/State';
import { GuildError } from '#sandbox/errors/guild';
import { heroesOf } from '../heroes/rosterOf';
import { addStatSource, pushHeroes } from '../heroes/strength';
import { guildOf } from './guilds';

/** State of the player's guild skills. The player keeps the skills after leaving the guild. */
const skillStateOf = playerState('guildSkills', () => ({
  levels: {} as Record<number, Record<number, number>>,
  resets: 0,
}));

export const guildSkillsOf = (player: Player, profession: number): SkillLevels =>
  skillStateOf(player).levels[profession] ?? {};

const professionOf = (code: number): number => HeroLO.get(code)?.profession ?? 0;

const skillBonusesOf = memoized(
  (player) =>
    new Map(
      Object.entries(skillStateOf(player).levels).map(([profession, levels]) => [
        Number(profession),
        getSkillAttributes(Number(profession), levels),
      ]),
    ),
);

addStatSource((player, { code }) => ({ attributes: skillBonusesOf(player).get(professionOf(code)) }));

function pushSkillHeroes(player: Player, profession: number): void {
  pushHeroes(
    player,
    heroesOf(player).filter(({ code }) => professionOf(code) === profession),
  );
}

const toSkillList = (player: Player) => ({
  skills: Object.entries(skillStateOf(player).levels).flatMap(([professionType, levels]) =>
    Object.entries(levels).map(([type, level]) => ({
      professionType: Number(professionType),
      type: Number(type),
      level,
    })),
  ),
  resetNum: skillStateOf(player).resets,
});

handleRequests(GuildSkillProto, {
  GetGuildSkillInfo: ({ player }) => toSkillList(player),

  LearnGuildSkill({ player }, { professionType = 0, type = 0, level = 0 }) {
    const guild = guildOf(player);
    if (!guild) throw new RequestError(GuildError.NoGuild);
    const levelsByProfession = skillStateOf(player).levels;
    const levels = levelsByProfession[professionType] ?? {};
    const currentLevel = levels[type] ?? 0;
    const targetLevelRow = skillRowsOf(professionType, type)[level - 1];
    if (!targetLevelRow) throw new RequestError(ErrorCode.Capped);
    const skill = { professionType, type, level: Math.max(currentLevel, level) };
    if (level <= currentLevel) return { skill };
    if (currentLevel === 0 && !hasRequiredSkills(getNextSkillRow(professionType, type, levels)!, levels))
      throw new RequestError(GuildError.NotReady);
    if (targetLevelRow.guildLevel > guild.level) throw new RequestError(GuildError.GuildTooLow);
    const clientCost = pay(player, priceOfSkill(professionType, type, currentLevel, level));
    levelsByProfession[professionType] = { ...levels, [type]: level };
    pushSkillHeroes(player, professionType);
    countProgress(player, TaskSubType.GuildSkillLearnTimes, level - currentLevel);
    return { skill, clientCost };
  },

  ResetGuildSkill({ player }, { professionType = 0, num = 0 }) {
    const ownState = skillStateOf(player);
    const levels = ownState.levels[professionType];
    if (num !== ownState.resets + 1 || !levels) return toSkillList(player);
    const clientCost = pay(player, getNextResetRow(ownState.resets)?.costs?.triples ?? []);
    delete ownState.levels[professionType];
    ownState.resets++;
    pushSkillHeroes(player, professionType);
    return {
      ...toSkillList(player),
      clientCost,
      clientReward: grant(player, getTotalSkillCost(professionType, levels)),
    };
  },
});
