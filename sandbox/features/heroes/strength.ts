import { type Attributes, addAttributes, onSheet, strengthOf } from '#config/growth/attributes';
import type { Gain } from '#config/growth/gear/Gain';
import { gainOfGear } from '#config/growth/gear/gainOfGear';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { HeroInfoP_Hero_S2C } from '#proxy/HeroProto';
import { tellOnce } from '#sandbox/common/tellOnce';
import type { Player } from '#sandbox/core/Player';
import { remembered } from '#sandbox/core/State';
import { type Gear, gearOf } from '../gear/gearOf';
import { formation, type Hero, heroesOf } from './roster';

/** What a hero has of something beside itself and its gear: its skins, its leader. */
type Source = (player: Player, hero: Hero) => Partial<Gain>;

const sources: Source[] = [];
const followers: ((player: Player) => void)[] = [];

/** A feature says what it adds to a player's heroes, in every team, and calls `tellHeroes` when that changes. */
export const strengthen = (source: Source): void => void sources.push(source);

/** Called when the player's formation may have become stronger. */
export const onFormationChange = (follow: (player: Player) => void): void => void followers.push(follow);

/** Somebody in a team: a hero with the place, the level and the gear that it has there. */
export interface Member {
  readonly hero: Hero;
  readonly gear: Gear;
}

/** A member as it fights. */
export interface Fighter extends Member {
  /** All that it has, in the form of tables. */
  readonly sum: Attributes;
  /** Those beside its own. */
  readonly skills: readonly number[];
  /** 战力 */
  readonly fightCap: number;
}

/** Members of a team, who make one another stronger, too. */
export function ready(player: Player, members: readonly Member[]): readonly Fighter[] {
  const treasures = members.map(({ gear }) => gear.magical);
  return members.map(({ hero, gear }) => {
    const gains = [gainOfGear(hero.code, gear, treasures), ...sources.map((source) => source(player, hero))];
    const sum = HeroUtils.getAttributes(hero);
    for (const list of gains.flatMap(({ attributes = [] }) => attributes)) addAttributes(sum, list);
    const skills = gains.flatMap((gain) => gain.skills ?? []);
    return { hero, gear, sum, skills, fightCap: strengthOf(sum, skills) };
  });
}

/** A hero as it is at home. */
const atHome = (player: Player, hero: Hero): Member => ({ hero, gear: gearOf(player, hero) });

/** The main formation, which fights the campaign. */
export const mainTeam = remembered((player) =>
  ready(
    player,
    formation(player).map((hero) => atHome(player, hero)),
  ),
);

export const strengthOfTeam = (team: readonly Fighter[]): number =>
  team.reduce((sum, { fightCap }) => sum + fightCap, 0);

/** A fighter as its owner and others see it. */
export const toRecord = ({ hero, sum, fightCap }: Fighter) => ({
  ...hero,
  starLevel: HeroLO.get(hero.code)?.initStar,
  attr: Object.entries(onSheet(sum)).map(([type, value]): [number, number] => [Number(type), value]),
  fightCap,
});

/** Heroes of the formation as they fight there, all others by themselves. */
export function recordsOf(player: Player, heroes: readonly Hero[]) {
  const team = mainTeam(player);
  return heroes.map((hero) =>
    toRecord(team.find((each) => each.hero.uuid === hero.uuid) ?? ready(player, [atHome(player, hero)])[0]),
  );
}

const tell = tellOnce((player, uuids) => {
  const changed = heroesOf(player).filter(({ uuid }) => uuids.includes(uuid));
  player.client?.push(HeroInfoP_Hero_S2C, { changedHeroes: recordsOf(player, changed) });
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
