import type { AttrList } from '#config/tables/attribute';
import { HeroLO } from '#config/tables/hero';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { discardHeroes } from '../teams/teams';
import { formationOf, heroesOf, minRankForLevel, ownsHeroType, recordOwnedHero, requireHeroRow } from './rosterOf';
import { addStatSource, pushHeroes } from './strength';

registerTestCommand('UpHeroMax', (player) => {
  const heroes = heroesOf(player);
  for (const hero of heroes) {
    hero.level = requireHeroRow(hero.code).maxLevel;
    hero.sectionLevel = minRankForLevel(hero.code, hero.level);
  }
  pushHeroes(player, heroes);
  return undefined;
});

/**
 * Gives the player every hero that exists with the given number of stars. Heroes that the player already owns are
 * changed to this number of stars.
 */
registerTestCommand('allNStartHero', (player, star: number) => {
  const heroRows = [...HeroLO.store.getValues()].filter(({ initStar }) => initStar === star);
  if (heroRows.length === 0) return `没有${star}星狗将`;
  for (const hero of heroesOf(player)) {
    hero.code = heroRows.find(({ subType }) => subType === requireHeroRow(hero.code).subType)?.code ?? hero.code;
    recordOwnedHero(player, hero.code);
  }
  pushHeroes(player, heroesOf(player));
  return heroRows
    .filter(({ code }) => !ownsHeroType(player, code))
    .map(({ code }) => [Entity.EEntityTypeHero, code, 1]);
});

/** Removes all heroes outside the main formation. */
registerTestCommand('ClearHeroBag', (player) => {
  discardHeroes(
    player,
    heroesOf(player).filter(({ pos }) => pos === 0),
  );
  return '重新登录后生效';
});

/** Sets additional attributes of a hero, in the format of the tables. */
registerTestCommand('addAttr', (player, { pos, attrs }: { pos: number; attrs: AttrList }) => {
  const hero = formationOf(player).find((each) => each.pos === pos);
  if (!hero) return `阵位${pos}上没有狗将`;
  hero.extra = attrs;
  pushHeroes(player, [hero]);
  return undefined;
});

addStatSource((_, { extra }) => (extra ? { attributes: [extra] } : {}));
