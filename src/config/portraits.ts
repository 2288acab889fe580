import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { ConstLO } from './tables/constant';
import { HeroDermaLO, HeroHandbookLO, HeroLO } from './tables/hero';
import { AvatarLO } from './tables/item';
import { SummonerDermaLO } from './tables/summoner';

/** Portrait of a hero or skin. Players can use it if they have ever owned the hero or skin. */
export interface Portrait {
  type: Entity;
  /** Code of the skin or hero that unlocks the portrait. Heroes have a separate code for each number of stars. */
  unlockCode: number;
  /** The hero's key in the handbook, 0 for a skin. */
  code: number;
  avatar: string;
  name: string;
  initStar: number;
  color: number;
}

/** Colour value of skins. It is higher than that of any hero, so that skins are listed first. */
const SKIN_COLOR = 999999;

export function getAllPortraits(): Portrait[] {
  const skins = (type: Entity, codes: readonly number[]) =>
    codes.flatMap((unlockCode) =>
      createPortrait(unlockCode, { type, unlockCode, code: 0, initStar: 0, color: SKIN_COLOR }),
    );
  return [
    ...getHeroPortraits(),
    ...skins(Entity.EEntityTypeSummonerDerma, SummonerDermaLO.store.getKeys()),
    ...skins(Entity.EEntityTypeDerma, HeroDermaLO.store.getKeys()),
  ];
}

/** Portraits of heroes. The number of stars that unlocks a portrait depends on the hero's colour. */
function getHeroPortraits(): Portrait[] {
  const requiredStars = new Map(ConstLO.value('HeroAvatarUnlock'));
  const heroes = new Map<number, HeroLO>();
  for (const hero of HeroLO.store.getValues()) {
    const stars = requiredStars.get(hero.color);
    if (stars && hero.initStar === stars && !heroes.has(hero.subType)) heroes.set(hero.subType, hero);
  }
  return HeroHandbookLO.store.getValues().flatMap(({ code, subType }) => {
    const hero = heroes.get(subType);
    if (!hero) return [];
    const { initStar, color, avatarCode } = hero;
    return createPortrait(avatarCode, { type: Entity.EEntityTypeHero, unlockCode: hero.code, code, initStar, color });
  });
}

/** Returns a list with the portrait; empty if its picture is missing. */
function createPortrait(artCode: number, details: Omit<Portrait, 'avatar' | 'name'>): Portrait[] {
  const art = AvatarLO.get(artCode);
  return art ? [{ ...details, avatar: art.avatar2, name: art.name }] : [];
}

/** Returns a key for the set of unlocked portraits of a type. The key changes whenever another portrait is unlocked. */
export const getUnlockedPortraitsKey = (type: Entity, hasOwned: (unlockCode: number) => boolean): string =>
  getAllPortraits()
    .filter((portrait) => portrait.type === type && hasOwned(portrait.unlockCode))
    .map(({ unlockCode }) => unlockCode)
    .join();
