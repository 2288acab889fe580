import { Json } from '#extension/collection/Json';
import type { AttrList } from '../../tables/attribute';
import { SkillBaseLO } from '../../tables/skill';
import { TEAM_ATTRIBUTES } from '../attributes';
import { HeroEquipUtils, type RaisedEquip } from './HeroEquipUtils';
import { MagicalUtil, type RaisedMagical } from './MagicalUtil';
import { gainOfRunes } from './runes';
import type { StatBonus } from './StatBonus';
import { gainOfToy } from './toys';

/** Gear that a hero wears. */
export interface WornGear {
  readonly equips: readonly RaisedEquip[];
  readonly toy?: { readonly code?: number };
  readonly magical?: RaisedMagical;
  readonly runes: readonly { readonly code?: number }[];
}

type TeamMagicals = readonly (RaisedMagical | undefined)[];

/**
 * Returns the attributes and skills that a hero gets from gear. `teamMagicals` are the 神器 of the whole team,
 * including the hero's own. Of each attribute that they give the whole team, only the highest value counts.
 */
export function gearBonus(heroCode: number, gear: WornGear, teamMagicals: TeamMagicals = [gear.magical]): StatBonus {
  const bonuses: StatBonus[] = [
    { attributes: HeroEquipUtils.getAttributes(gear.equips), skills: [] },
    gainOfToy(gear.toy?.code ?? 0, heroCode),
    gainOfRunes(gear.runes.map(({ code = 0 }) => code)),
    ...(gear.magical ? [MagicalUtil.getGain(gear.magical)] : []),
  ];
  const skills = bonuses.flatMap((bonus) => bonus.skills);
  const passives = skills.map((skill) => Json.parseOnce(SkillBaseLO.get(skill)?.attr) ?? []);
  const ownAttributes = [...bonuses.flatMap(({ attributes }) => attributes), ...passives].map((list) =>
    list.filter(([type]) => type < TEAM_ATTRIBUTES),
  );
  const active = skills.filter((skill) => SkillBaseLO.get(skill)?.skillEffect);
  return { attributes: [...ownAttributes, teamAttributes(teamMagicals)], skills: active };
}

function teamAttributes(teamMagicals: TeamMagicals): AttrList {
  const highestValues = new Map<AttrList[number][0], number>();
  for (const magical of teamMagicals) {
    for (const list of magical ? MagicalUtil.getGain(magical).attributes : []) {
      for (const [type, value] of list) {
        if (type > TEAM_ATTRIBUTES) highestValues.set(type, Math.max(value, highestValues.get(type) ?? 0));
      }
    }
  }
  return [...highestValues];
}
