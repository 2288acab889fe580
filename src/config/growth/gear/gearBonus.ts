/*
 * Combines the bonuses of all gear that a hero wears into one list of attributes and one of
 * skills. Attribute types below `TEAM_ATTRIBUTE_OFFSET` come from the hero's own gear and its
 * skills, while those above it come only from the relics in `teamMagicals`.
 */
import { Json } from '#extension/collection/Json';
import type { AttrList } from '../../tables/attribute';
import { SkillBaseLO } from '../../tables/skill';
import { TEAM_ATTRIBUTE_OFFSET } from '../attributes';
import { HeroEquipUtils, type UpgradedEquip } from './HeroEquipUtils';
import { MagicalUtil, type UpgradedMagical } from './MagicalUtil';
import { getRuneBonus } from './runes';
import type { StatBonus } from './StatBonus';
import { getToyBonus } from './toys';

/** Gear that a hero wears. */
export interface WornGear {
  readonly equips: readonly UpgradedEquip[];
  readonly toy?: { readonly code?: number };
  readonly magical?: UpgradedMagical;
  readonly runes: readonly { readonly code?: number }[];
}

type TeamMagicals = readonly (UpgradedMagical | undefined)[];

/**
 * Returns the attributes and skills that a hero gets from gear. `teamMagicals` are the relics of the whole team,
 * including the hero's own. If several relics increase the same attribute of the team, only the highest value counts.
 */
export function gearBonus(heroCode: number, gear: WornGear, teamMagicals: TeamMagicals = [gear.magical]): StatBonus {
  const bonuses: StatBonus[] = [
    { attributes: HeroEquipUtils.getAttributes(gear.equips), skills: [] },
    getToyBonus(gear.toy?.code ?? 0, heroCode),
    getRuneBonus(gear.runes.map(({ code = 0 }) => code)),
    ...(gear.magical ? [MagicalUtil.getStatBonus(gear.magical)] : []),
  ];
  const skills = bonuses.flatMap((bonus) => bonus.skills);
  const passiveAttributes = skills.map((skill) => Json.parseOnce(SkillBaseLO.get(skill)?.attr) ?? []);
  // Drops team attributes here, because `getTeamAttributes` adds them, including those of the
  // hero's own relic. A `teamMagicals` list without that relic would lose them.
  const ownAttributes = [...bonuses.flatMap(({ attributes }) => attributes), ...passiveAttributes].map((list) =>
    list.filter(([type]) => type < TEAM_ATTRIBUTE_OFFSET),
  );
  // Skills without an effect have already contributed their attributes above. If they stayed in
  // the list, `strengthOf` would also add its ratio per skill for them.
  const active = skills.filter((skill) => SkillBaseLO.get(skill)?.skillEffect);
  return { attributes: [...ownAttributes, getTeamAttributes(teamMagicals)], skills: active };
}

function getTeamAttributes(teamMagicals: TeamMagicals): AttrList {
  const highestValues = new Map<AttrList[number][0], number>();
  for (const magical of teamMagicals) {
    for (const list of magical ? MagicalUtil.getStatBonus(magical).attributes : []) {
      for (const [type, value] of list) {
        // Values of 300 and 500 for type 1001 give one entry of 500. The type keeps its offset,
        // which `addAttributes` later removes.
        if (type > TEAM_ATTRIBUTE_OFFSET) highestValues.set(type, Math.max(value, highestValues.get(type) ?? 0));
      }
    }
  }
  return [...highestValues];
}
