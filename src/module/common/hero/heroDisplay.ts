import type { Attributes } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDataLoader } from '../../entity/loader/HeroDataLoader';

/** Attributes that upgrade screens compare. */
export const BASE_ATTRIBUTES: readonly Attr[] = [Attr.Atk, Attr.Life, Attr.Defence, Attr.Speed];

/** Returns the loader of a hero, with the skin that the hero is wearing. */
export function heroLoaderOf(hero: Hero): HeroDataLoader {
  const { uuid, code = 0, dermaCode = 0 } = hero;
  const loader = new HeroDataLoader();
  loader.init({ type: Entity.EEntityTypeHero, code, uuid, originData: hero });
  loader.showAvatar = dermaCode;
  return loader;
}

export const heroModelPathOf = (hero: Hero): string => ResPathUtils.getCharacterPath(heroLoaderOf(hero).model);

/** Converts the attributes of a hero record to the format that the tables use. */
export const attributesOfHero = ({ attr }: Hero): Attributes => Object.fromEntries(attr ?? []);

export const heroNameOf = (hero: Hero): string =>
  heroLoaderOf(hero).name + HeroUtils.getHeroNameSuffix(hero.sectionLevel);
