import { type Attributes, addAttributes, strengthOf, toDisplayedAttributes } from '#config/growth/attributes';
import { gearBonus } from '#config/growth/gear/gearBonus';
import type { StatBonus } from '#config/growth/gear/StatBonus';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { HeroInfoP_Hero_S2C } from '#proxy/HeroProto';
import { batchedPush } from '#sandbox/common/batchedPush';
import type { Player } from '#sandbox/core/Player';
import { memoized } from '#sandbox/core/State';
import { type Gear, gearOf } from '../gear/gearOf';
import { formationOf, type Hero, heroesOf } from './rosterOf';

/**
 * Function that returns additional attributes and skills of a hero, for example from skins or from the player's leader.
 */
type StatSource = (player: Player, hero: Hero) => Partial<StatBonus>;

const statSources: StatSource[] = [];
const formationListeners: ((player: Player) => void)[] = [];

/**
 * Registers a source of additional attributes and skills for a player's heroes. Call `pushHeroes` whenever the result
 * of the source changes.
 */
export const addStatSource = (source: StatSource): void => void statSources.push(source);

/** Registers a function that is called when a player's main formation may have become stronger. */
export const onFormationChange = (listener: (player: Player) => void): void => void formationListeners.push(listener);

/** A hero as a member of a team. Position, level and gear can differ from team to team. */
export interface TeamMember {
  readonly hero: Hero;
  readonly gear: Gear;
}

/** A team member with all its attributes and skills in a fight. */
export interface Fighter extends TeamMember {
  /** Total attributes of the hero, in the format of the configuration tables. */
  readonly totalAttributes: Attributes;
  /** Skills in addition to the hero's own. */
  readonly skills: readonly number[];
  /** Strength of the hero with these attributes and skills. */
  readonly fightCap: number;
}

/**
 * Computes the attributes and strength of all members of a team together, because members can strengthen one another.
 */
export function computeFighters(player: Player, members: readonly TeamMember[]): readonly Fighter[] {
  const teamMagicals = members.map(({ gear }) => gear.magical);
  return members.map(({ hero, gear }) => {
    const bonuses = [gearBonus(hero.code, gear, teamMagicals), ...statSources.map((source) => source(player, hero))];
    const totalAttributes = HeroUtils.getAttributes(hero);
    for (const list of bonuses.flatMap(({ attributes = [] }) => attributes)) addAttributes(totalAttributes, list);
    const skills = bonuses.flatMap((bonus) => bonus.skills ?? []);
    return { hero, gear, totalAttributes, skills, fightCap: strengthOf(totalAttributes, skills) };
  });
}

/** Returns a hero as a team member with its usual level and gear, as in the main formation. */
const toMainTeamMember = (player: Player, hero: Hero): TeamMember => ({ hero, gear: gearOf(player, hero) });

/** Fighters of the main formation, which is used in the campaign. */
export const mainTeamOf = memoized((player) =>
  computeFighters(
    player,
    formationOf(player).map((hero) => toMainTeamMember(player, hero)),
  ),
);

export const strengthOfTeam = (team: readonly Fighter[]): number =>
  team.reduce((sum, { fightCap }) => sum + fightCap, 0);

/** A fighter, as sent to clients. */
export const toHeroRecord = ({ hero, totalAttributes, fightCap }: Fighter) => ({
  ...hero,
  starLevel: HeroLO.get(hero.code)?.initStar,
  attr: Object.entries(toDisplayedAttributes(totalAttributes)).map(([type, value]): [number, number] => [
    Number(type),
    value,
  ]),
  fightCap,
});

/**
 * Converts heroes to the format for clients. Heroes in the main formation include the bonuses from their team. All
 * other heroes are computed without a team.
 */
export function toHeroRecords(player: Player, heroes: readonly Hero[]) {
  const team = mainTeamOf(player);
  return heroes.map((hero) =>
    toHeroRecord(
      team.find((each) => each.hero.uuid === hero.uuid) ?? computeFighters(player, [toMainTeamMember(player, hero)])[0],
    ),
  );
}

const pushChangedHeroes = batchedPush((player, uuids) => {
  const heroesToPush = heroesOf(player).filter(({ uuid }) => uuids.includes(uuid));
  player.client?.push(HeroInfoP_Hero_S2C, { changedHeroes: toHeroRecords(player, heroesToPush) });
});

/** Pushes changed heroes to the client. They arrive before the answer to the request that changed them. */
export function pushHeroes(player: Player, heroes: readonly Hero[]): void {
  if (!player.client || !heroes.length) return;
  pushChangedHeroes(
    player,
    heroes.map(({ uuid }) => uuid),
  );
  if (heroes.some(({ pos }) => pos > 0)) notifyFormationListeners(player);
}

export function notifyFormationListeners(player: Player): void {
  for (const listener of formationListeners) listener(player);
}
