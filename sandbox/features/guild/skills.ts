import {
  gainOfSkills,
  isReachable,
  nextResetRow,
  nextRow,
  priceOfSkill,
  rowsOf,
  type SkillLevels,
  totalSkillCost,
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
import { heroesOf } from '../heroes/roster';
import { pushHeroes, strengthen } from '../heroes/strength';
import { guildOf } from './guilds';

/** Guild skills. Players keep them when they leave the guild. */
const training = playerState('guildSkills', () => ({
  levels: {} as Record<number, Record<number, number>>,
  resets: 0,
}));

export const skillsOf = (player: Player, profession: number): SkillLevels => training(player).levels[profession] ?? {};

const professionOf = (code: number): number => HeroLO.get(code)?.profession ?? 0;

const gains = memoized(
  (player) =>
    new Map(
      Object.entries(training(player).levels).map(([profession, levels]) => [
        Number(profession),
        gainOfSkills(Number(profession), levels),
      ]),
    ),
);

strengthen((player, { code }) => ({ attributes: gains(player).get(professionOf(code)) }));

function pushSkillHeroes(player: Player, profession: number): void {
  pushHeroes(
    player,
    heroesOf(player).filter(({ code }) => professionOf(code) === profession),
  );
}

const listOf = (player: Player) => ({
  skills: Object.entries(training(player).levels).flatMap(([professionType, levels]) =>
    Object.entries(levels).map(([type, level]) => ({
      professionType: Number(professionType),
      type: Number(type),
      level,
    })),
  ),
  resetNum: training(player).resets,
});

handleRequests(GuildSkillProto, {
  GetGuildSkillInfo: ({ player }) => listOf(player),

  LearnGuildSkill({ player }, { professionType = 0, type = 0, level = 0 }) {
    const guild = guildOf(player);
    if (!guild) throw new RequestError(GuildError.NoGuild);
    const all = training(player).levels;
    const levels = all[professionType] ?? {};
    const from = levels[type] ?? 0;
    const goal = rowsOf(professionType, type)[level - 1];
    if (!goal) throw new RequestError(ErrorCode.Capped);
    const skill = { professionType, type, level: Math.max(from, level) };
    if (level <= from) return { skill };
    if (from === 0 && !isReachable(nextRow(professionType, type, levels)!, levels))
      throw new RequestError(GuildError.NotReady);
    if (goal.guildLevel > guild.level) throw new RequestError(GuildError.GuildTooLow);
    const clientCost = pay(player, priceOfSkill(professionType, type, from, level));
    all[professionType] = { ...levels, [type]: level };
    pushSkillHeroes(player, professionType);
    countProgress(player, TaskSubType.GuildSkillLearnTimes, level - from);
    return { skill, clientCost };
  },

  ResetGuildSkill({ player }, { professionType = 0, num = 0 }) {
    const own = training(player);
    const levels = own.levels[professionType];
    if (num !== own.resets + 1 || !levels) return listOf(player);
    const clientCost = pay(player, nextResetRow(own.resets)?.costs?.triples ?? []);
    delete own.levels[professionType];
    own.resets++;
    pushSkillHeroes(player, professionType);
    return { ...listOf(player), clientCost, clientReward: grant(player, totalSkillCost(professionType, levels)) };
  },
});
