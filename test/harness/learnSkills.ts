import { getNextSkillRow, getSkillAttributes, hasRequiredSkills, type SkillLevels } from '#config/guild/skills';
import { GuildSkillLO } from '#config/tables/guild';
import { HeroLO } from '#config/tables/hero';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { LearnGuildSkill_GuildSkill_C2S } from '#proxy/GuildSkillProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { amountOf } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { guildOf } from '#sandbox/features/guild/guilds';
import { guildSkillsOf } from '#sandbox/features/guild/skills';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import type { SimulatedPlayer } from './SimulatedPlayer';

const priceOf = ({ costs }: GuildSkillLO): number => costs?.triples[0]?.[2] ?? 0;

/**
 * Spends half of the player's guild contribution on guild skills for the formation, cheapest first. The rest is for the
 * guild's shop.
 */
export function learnSkills({ player, ask }: SimulatedPlayer): void {
  const guild = guildOf(player);
  if (!guild) return;
  const professions = new Set(formationOf(player).map(({ code }) => HeroLO.get(code)?.profession ?? 0));
  const types = [...new Set(GuildSkillLO.store.getValues().map(({ type }) => type))];
  let budget = amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDevote) / 2;
  for (;;) {
    const learnableRows = [...professions].flatMap((profession) => {
      const levels: SkillLevels = guildSkillsOf(player, profession);
      const nextRows = types.flatMap((type) => getNextSkillRow(profession, type, levels) ?? []);
      return nextRows.filter(
        (row) => row.guildLevel <= guild.level && (row.level > 1 || hasRequiredSkills(row, levels)),
      );
    });
    const [cheapest] = learnableRows.sort((a, b) => priceOf(a) - priceOf(b));
    if (!cheapest || priceOf(cheapest) > budget) return;
    budget -= priceOf(cheapest);
    ask(LearnGuildSkill_GuildSkill_C2S, {
      professionType: cheapest.professionType,
      type: cheapest.type,
      level: cheapest.level,
    });
  }
}

/** Average bonus of the guild skills to attack, life and defence of the heroes in the formation, in percent. */
export function getGuildSkillBonus(player: Player): number {
  const heroProfessions = formationOf(player).map(({ code }) => HeroLO.get(code)?.profession ?? 0);
  const bonuses = heroProfessions.flatMap((profession) =>
    getSkillAttributes(profession, guildSkillsOf(player, profession)).flat(),
  );
  return bonuses.reduce((sum, [, percent]) => sum + percent, 0) / (100 * 3 * heroProfessions.length);
}
