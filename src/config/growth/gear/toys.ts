import { Json } from '#extension/collection/Json';
import { EColorType_Common_Enum, EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { EntityTriple } from '../../schema/entities';
import type { AttrList } from '../../tables/attribute';
import { HeroLO } from '../../tables/hero';
import { HeroArtifactLO } from '../../tables/toy';
import { sumTriples } from '../costs';
import type { StatBonus } from './StatBonus';

/** Returns the toy with one more star, or undefined at the maximum. */
export const getNextToy = (code = 0): HeroArtifactLO | undefined =>
  HeroArtifactLO.get(HeroArtifactLO.get(code)?.nextCode ?? 0);

/** Returns the cost of the toy's next star: another toy of the same kind without added stars, and material. */
export const getToyStarCost = (code = 0): readonly EntityTriple[] =>
  Json.parseOnce(HeroArtifactLO.get(code)?.costs) ?? [];

/** Returns the toy without added stars. */
export const getToyWithoutStars = (code = 0): HeroArtifactLO | undefined => {
  const row = HeroArtifactLO.get(code);
  return (
    row && HeroArtifactLO.store.find((each) => each.subType === row.subType && each.sectionLevel <= row.sectionLevel)
  );
};

/** Returns the refund for a toy: the total cost of its stars. */
export function getToyRefund(code = 0): EntityTriple[] {
  const costs: (readonly EntityTriple[])[] = [];
  for (let row = getToyWithoutStars(code); row && row.code !== code; row = getNextToy(row.code))
    costs.push(getToyStarCost(row.code));
  return sumTriples(...costs);
}

const hasToyQuality = (color: EColorType_Common_Enum, [type, code]: EntityTriple): boolean =>
  type === EEntityType_Common_Enum.EEntityTypeHeroArtifact && (HeroArtifactLO.get(code)?.color ?? 0) >= color;

/** Whether the entity is a toy of orange quality or better. */
export const isOrangeOrBetterToy = (toy: EntityTriple): boolean =>
  hasToyQuality(EColorType_Common_Enum.EColorTypeOrange, toy);
export const isLegendToy = (toy: EntityTriple): boolean => hasToyQuality(EColorType_Common_Enum.EColorTypeLegend, toy);

/**
 * Whether a toy gives its exclusive bonus to the hero who wears the toy. If `exType` is 0, every hero gets the bonus,
 * otherwise only one particular hero.
 */
export const isExclusiveBonusActive = ({ exType }: Pick<HeroArtifactLO, 'exType'>, wearerCode: number): boolean =>
  exType === 0 || HeroLO.get(wearerCode)?.subType === exType;

/** Returns the attributes and skills that a toy gives the hero with the code `wearerCode`. */
export function getToyBonus(code: number, wearerCode: number): StatBonus {
  const row = HeroArtifactLO.get(code);
  if (!row) return { attributes: [], skills: [] };
  const attributes: AttrList[] = [Json.parseOnce(row.baseAttr) ?? []];
  if (!isExclusiveBonusActive(row, wearerCode)) return { attributes, skills: [] };
  return { attributes: [...attributes, Json.parseOnce(row.exAttr) ?? []], skills: Json.parseOnce(row.exSkill) ?? [] };
}
