import { HeroUtils } from '#config/growth/HeroUtils';
import type { AttrList } from '#config/tables/attribute';
import { HeroLO } from '#config/tables/hero';
import { FORMATION_SIZE } from '#define/Hero';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';

/** Saved data of a hero. Everything else is computed. */
export interface Hero {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  awakeLevel: number;
  dermaCode: number;
  /** Position in the main formation; 0 if the hero isn't in it. */
  pos: number;
  /** Additional attributes, set by a test command. */
  extra?: AttrList;
}

interface Roster {
  heroes: Hero[];
  /** Codes of all heroes that the player has ever owned. */
  history: number[];
  lastUuid: number;
}

const rosterOf = playerState('heroes', ({ id, initialState }) => {
  const initialRoster: Roster = { heroes: [], history: [], lastUuid: 0 };
  for (const { code, level } of initialState.heroes) {
    Object.assign(createHero(initialRoster, id, code), { level, sectionLevel: minRankForLevel(code, level) });
    initialRoster.history.push(code);
  }
  fillFormation(initialRoster.heroes);
  return initialRoster;
});

export const heroesOf = (player: Player): readonly Hero[] => rosterOf(player).heroes;
export const ownedHeroHistoryOf = (player: Player): readonly number[] => rosterOf(player).history;

/** Heroes in the player's main formation. */
export const formationOf = (player: Player): readonly Hero[] => heroesOf(player).filter(({ pos }) => pos > 0);

export function findHero(player: Player, uuid: string | undefined): Hero {
  const hero = heroesOf(player).find((each) => each.uuid === uuid);
  if (!hero) throw new RequestError(ErrorCode.NoSuchHero);
  return hero;
}

/** Whether the player has this hero, with any number of stars. */
export function ownsHeroType(player: Player, code: number): boolean {
  const { subType } = requireHeroRow(code);
  return heroesOf(player).some((hero) => requireHeroRow(hero.code).subType === subType);
}

/** Adds a new hero to the player's heroes. */
export const addHero = (player: Player, code: number): Hero => createHero(rosterOf(player), player.id, code);

/** Adds a code to the heroes that the player has ever owned. */
export function recordOwnedHero(player: Player, code: number): void {
  const { history } = rosterOf(player);
  if (!history.includes(code)) history.push(code);
}

export function removeHeroes(player: Player, heroes: readonly Hero[]): void {
  const ownRoster = rosterOf(player);
  ownRoster.heroes = ownRoster.heroes.filter((hero) => !heroes.includes(hero));
}

/** Puts the first heroes of the list into the main formation and takes all others out of it. */
export function fillFormation(heroes: readonly Hero[]): void {
  heroes.forEach((hero, i) => {
    hero.pos = i < FORMATION_SIZE ? i + 1 : 0;
  });
}

function createHero(ownRoster: Roster, playerId: number, code: number): Hero {
  const uuid = `${playerId}-${++ownRoster.lastUuid}`;
  const hero: Hero = { uuid, code, level: 1, sectionLevel: 0, awakeLevel: 0, dermaCode: 0, pos: 0 };
  ownRoster.heroes.push(hero);
  return hero;
}

/** Lowest rank that allows a hero to have this level. */
export function minRankForLevel(code: number, level: number): number {
  let rank = 0;
  while (HeroUtils.getHeroMaxLevel(code, rank) < level && HeroUtils.getHeroMaxLevel(code, rank + 1) > 0) rank++;
  return rank;
}

export function requireHeroRow(code: number): HeroLO {
  const row = HeroLO.get(code);
  if (!row) throw new Error(`Unknown hero code ${code}`);
  return row;
}
