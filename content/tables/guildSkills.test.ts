import { expect, test } from 'vitest';
import { type Attributes, addAttributes } from '#config/growth/attributes';
import { getGuildSkills, getNextSkillRow, getSkillAttributes, type SkillLevels } from '#config/guild/skills';
import type { GuildSkillLO } from '#config/tables/guild';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { readTables } from '#sandbox/core/tables';
import { BUDGET } from './budget';

readTables();

const [PROFESSION, skills] = [...getGuildSkills()][0];
const priceOf = ({ costs }: GuildSkillLO) => costs!.triples[0][2];

/**
 * Returns the percentage by which guild contribution strengthens the heroes of one profession, if the player always
 * buys the cheapest skill.
 */
function strengthGainFromContribution(contribution: number): number {
  const levels: Record<number, number> = {};
  for (let remaining = contribution; ; ) {
    const next = [...skills.keys()].flatMap((type) => getNextSkillRow(PROFESSION, type, levels) ?? []);
    const [cheapest] = next.sort((a, b) => priceOf(a) - priceOf(b));
    if (!cheapest || priceOf(cheapest) > remaining) return strengthGainFromLevels(levels);
    remaining -= priceOf(cheapest);
    levels[cheapest.type] = cheapest.level;
  }
}

function strengthGainFromLevels(levels: SkillLevels): number {
  const sum: Attributes = {};
  for (const list of getSkillAttributes(PROFESSION, levels)) addAttributes(sum, list);
  const percentages = [Attr.AtkShare, Attr.LifeShare, Attr.DefenceShare].map((type) => sum[type] ?? 0);
  return percentages.reduce((all, share) => all + share, 0) / percentages.length / 100;
}

test('a week of guild contribution makes a team of four professions 5 % stronger, and all skills together make it 20 % stronger', () => {
  // Guild contribution that a player spends on skills in a week. The other half is spent in the guild's shop.
  const weeklyContribution = (7 * BUDGET.guild.day.devotion) / 2;
  expect(Math.round(strengthGainFromContribution(weeklyContribution / 4))).toBe(5);
  expect(Math.round(strengthGainFromContribution(Number.POSITIVE_INFINITY))).toBe(20);
});

test('a skill costs at least as much as the skill that it requires', () => {
  const firstLevels = [...skills.values()].map(([first]) => first);
  expect(priceOf(firstLevels[0])).toBe(50);
  for (const [i, first] of firstLevels.slice(1).entries()) {
    expect(first.condition).toBe(JSON.stringify([[firstLevels[i].type, 1]]));
    expect(priceOf(first)).toBeGreaterThanOrEqual(priceOf(firstLevels[i]));
    expect(first.guildLevel).toBeGreaterThanOrEqual(firstLevels[i].guildLevel);
  }
});
