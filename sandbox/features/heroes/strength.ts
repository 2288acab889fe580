import { type Attributes, addAttributes, onSheet, strengthOf } from '#config/growth/attributes';
import type { Gain } from '#config/growth/gear/Gain';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { HeroInfoP_Hero_S2C, SingleHeroInfoP_Hero_S2C } from '#proxy/HeroProto';
import type { Player } from '../../Player';
import { tellOnce } from '../../tellOnce';
import { formation, type Hero, heroesOf } from './roster';

/** What a hero has of something beside itself: its skins, its leader, its gear. */
type Source = (player: Player, hero: Hero) => Partial<Gain>;

const sources: Source[] = [];
const followers: ((player: Player) => void)[] = [];

/** A feature says what it adds to a player's heroes, and calls `tellHeroes` when that changes. */
export const strengthen = (source: Source): void => void sources.push(source);

/** Called when the player's formation may have become stronger. */
export const onFormationChange = (follow: (player: Player) => void): void => void followers.push(follow);

/** All that a hero has, in the form of tables, and the skills beside its own. */
export function powersOf(player: Player, hero: Hero): { sum: Attributes; skills: number[] } {
  const sum = HeroUtils.getAttributes(hero);
  const gains = sources.map((source) => source(player, hero));
  for (const list of gains.flatMap(({ attributes = [] }) => attributes)) addAttributes(sum, list);
  return { sum, skills: gains.flatMap(({ skills = [] }) => skills) };
}

/** A hero as its owner and others see it. */
export function toRecord(player: Player, hero: Hero) {
  const { sum, skills } = powersOf(player, hero);
  return {
    ...hero,
    starLevel: HeroLO.get(hero.code)?.initStar,
    attr: Object.entries(onSheet(sum)).map(([type, value]): [number, number] => [Number(type), value]),
    fightCap: strengthOf(sum, skills),
  };
}

/** The strength of the heroes in the formation. */
export const fightCap = (player: Player): number =>
  formation(player).reduce((total, hero) => {
    const { sum, skills } = powersOf(player, hero);
    return total + strengthOf(sum, skills);
  }, 0);

const tell = tellOnce((player, uuids) => {
  const heroes = heroesOf(player).filter(({ uuid }) => uuids.includes(uuid));
  const heroList = heroes.map((hero) => toRecord(player, hero));
  if (heroList.length === 1) player.client?.push(SingleHeroInfoP_Hero_S2C, { hero: heroList[0] });
  else player.client?.push(HeroInfoP_Hero_S2C, { heroList });
});

/** The client hears of changed heroes before the answer to the request that changed them. */
export function tellHeroes(player: Player, heroes: readonly Hero[]): void {
  if (!player.client || !heroes.length) return;
  tell(
    player,
    heroes.map(({ uuid }) => uuid),
  );
  if (heroes.some(({ pos }) => pos > 0)) tellFormationChange(player);
}

export function tellFormationChange(player: Player): void {
  for (const follow of followers) follow(player);
}
