import { type HeroDermaLO, HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { Json } from '#extension/collection/Json';
import type { Costume, CostumeState } from '../../growth/wardrobe/Costume';
import { getHeroSkinCfgsByCode } from './HeroDermaModule';

/**
 * Returns the original appearance of a hero, followed by the hero's skins. `stateOf` is called without a skin for the
 * original appearance.
 */
export function listHeroCostumes(heroCode = 0, stateOf: (skin?: HeroDermaLO) => CostumeState): Costume[] {
  const row = HeroLO.get(heroCode);
  if (!row) return [];
  const originalLook = {
    code: row.avatarCode,
    color: row.color,
    state: stateOf(),
    isClassic: true,
    costs: [],
    attr: [],
  };
  const skins = getHeroSkinCfgsByCode(heroCode).map((skin) => ({
    code: skin.code,
    color: AvatarLO.get(skin.code)?.dermaColor ?? 0,
    state: stateOf(skin),
    isClassic: false,
    costs: Json.parse(skin.costs) ?? [],
    attr: Json.parse(skin.attr) ?? [],
  }));
  return [originalLook, ...skins];
}
