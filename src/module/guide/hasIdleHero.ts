import { strengthOf } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../hero/HeroModule';
import { byRarity } from '../hero/roster/heroSorting';

/** Whether a hero is idle although the team has a free position. */
export const hasIdleHero = (): boolean =>
  HeroModule.Ins.uuidListOnPos.includes('') && HeroModule.Ins.heroList.some(({ pos }) => !pos);

const rarityOf = ({ code = 0 }: Hero): number => HeroLO.get(code)?.color ?? 0;

/** Returns the strength of `hero` with the level and rank of the hero that it would replace. */
const getStrengthAsReplacement = ({ level, sectionLevel }: Hero, hero: Hero): number =>
  strengthOf(HeroUtils.getAttributes({ ...hero, level, sectionLevel }));

/**
 * Returns the hero of the team who should be replaced by the rarest hero outside the team. Returns undefined if the new
 * hero wouldn't be stronger by the factor `minRatio`, or if both heroes have the same rarity.
 */
export function findReplaceableHero(minRatio = 1): Hero | undefined {
  const [candidate] = HeroModule.Ins.heroList.filter(({ pos }) => !pos).sort(byRarity);
  if (!candidate) return undefined;
  const strengthRatioOf = (hero: Hero) =>
    getStrengthAsReplacement(hero, candidate) / getStrengthAsReplacement(hero, hero);
  return HeroModule.Ins.getOnPosHerosInfo()
    .filter(
      (hero) =>
        rarityOf(hero) < rarityOf(candidate) &&
        HeroUtils.canSwapLevels(hero, candidate) &&
        strengthRatioOf(hero) > minRatio,
    )
    .sort((a, b) => strengthRatioOf(b) - strengthRatioOf(a))[0];
}
