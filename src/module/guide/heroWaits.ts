import { strengthOf } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../hero/HeroModule';
import { byRarity } from '../hero/roster/orders';

/** Somebody is idle although the team has room. */
export const heroWaits = (): boolean =>
  HeroModule.Ins.uuidListOnPos.includes('') && HeroModule.Ins.heroList.some(({ pos }) => !pos);

const colorOf = ({ code = 0 }: Hero): number => HeroLO.get(code)?.color ?? 0;

/** With the level and the rank of somebody else. */
const strengthInPlaceOf = ({ level, sectionLevel }: Hero, hero: Hero): number =>
  strengthOf(HeroUtils.getAttributes({ ...hero, level, sectionLevel }));

/**
 * Whoever of the team had best hand over to the rarest hero at home, who is so many times as strong in his place. Some of the same
 * rarity only do something else.
 */
export function findLeaver(gain = 1): Hero | undefined {
  const [heir] = HeroModule.Ins.heroList.filter(({ pos }) => !pos).sort(byRarity);
  if (!heir) return undefined;
  const gainOf = (hero: Hero) => strengthInPlaceOf(hero, heir) / strengthInPlaceOf(hero, hero);
  return HeroModule.Ins.getOnPosHerosInfo()
    .filter((hero) => colorOf(hero) < colorOf(heir) && HeroUtils.canSwapLevels(hero, heir) && gainOf(hero) > gain)
    .sort((a, b) => gainOf(b) - gainOf(a))[0];
}
