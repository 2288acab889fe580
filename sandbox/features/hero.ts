/*
 * Keeps the heroes that a player owns and computes the records that clients receive for them. The
 * starting roster is built from the player's origin. After that, heroes come and go through the
 * store registered with `keep`, and `join` creates each of them. Attributes and strength aren't
 * part of the state: `toRecord` derives them anew from a hero on every call.
 */
import { HeroLO } from '#config/tables/hero';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroProto from '#proxy/HeroProto';
import { grownAttributes } from '#rules/battle/fighters';
import { feature } from '../Feature';
import type { Player } from '../Player';
import { statePart } from '../State';
import { keep } from '../trade';

const FORMATION_SIZE = 5;
/** What attack, life and defence, which are kept in hundredths, count for in a hero's strength. */
const WEIGHTS: Readonly<Record<number, number>> = { 1: 0.01, 2: 0.0021, 3: 0.0076 };

/** What can't be computed of a hero. */
interface Hero {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  starLevel: number;
  awakeLevel: number;
  dermaCode: number;
  /** The formation slot, 0 for none. */
  pos: number;
}

interface Roster {
  heroes: Hero[];
  /** Every code that the player has ever owned. */
  history: number[];
  /**
   * Only grows, so that the uuid of a hero who was taken isn't given to a later one.
   */
  lastUuid: number;
}

const roster = statePart('heroes', ({ id, origin }) => {
  const start: Roster = { heroes: [], history: [], lastUuid: 0 };
  // `join` creates every hero at level 1, so the level from the origin has to be set afterwards.
  for (const { code, level } of origin.heroes) join(start, id, code).level = level;
  return start;
});

keep(EEntityType_Common_Enum.EEntityTypeHero, {
  count: (player, code) => roster(player).heroes.filter((hero) => hero.code === code).length,

  add(player, code, num, reward) {
    for (let i = 0; i < num; i++) {
      reward.heros ??= [];
      reward.heros.push(toRecord(join(roster(player), player.id, code)));
    }
  },

  take(player, code, num, cost) {
    const owned = roster(player);
    // `join` appends, so the copies that the player got first go first, and at most `num` of them.
    const taken = owned.heroes.filter((hero) => hero.code === code).slice(0, num);
    owned.heroes = owned.heroes.filter((hero) => !taken.includes(hero));
    cost.heroUuids = [...(cost.heroUuids ?? []), ...taken.map((hero) => hero.uuid)];
  },
});

/** A new hero takes the first free place of the formation. */
function join(owned: Roster, playerId: number, code: number): Hero {
  const taken = owned.heroes.map((hero) => hero.pos);
  // With places 1, 2 and 4 taken this finds 3. With all five taken it finds nothing and the hero
  // gets 0. The zeros of heroes outside the formation don't matter, because the search starts at
  // 1.
  const free = Array.from({ length: FORMATION_SIZE }, (_, i) => i + 1).find((pos) => !taken.includes(pos));
  const hero: Hero = {
    uuid: `${playerId}-${++owned.lastUuid}`,
    code,
    level: 1,
    sectionLevel: 0,
    starLevel: rowOf(code).initStar,
    awakeLevel: 0,
    dermaCode: 0,
    pos: free ?? 0,
  };
  owned.heroes.push(hero);
  if (!owned.history.includes(code)) owned.history.push(code);
  return hero;
}

/**
 * Throws for an unknown code. `join` calls it before it touches the list or the history, so no
 * half-made hero stays behind.
 */
function rowOf(code: number): HeroLO {
  const row = HeroLO.get(code);
  if (!row) throw new Error(`There is no hero ${code}`);
  return row;
}

/**
 * Returns a copy, so changes to a record don't reach the roster. Attributes of 1000, 10000 and 500
 * for types 1, 2 and 3 give 10 + 21 + 3.8, floored to 34; types without a weight add nothing.
 */
function toRecord(hero: Hero) {
  const attr = Object.entries(grownAttributes(hero)).map(([type, value]): [number, number] => [Number(type), value]);
  return {
    ...hero,
    attr,
    fightCap: Math.floor(attr.reduce((sum, [type, value]) => sum + value * (WEIGHTS[type] ?? 0), 0)),
  };
}

/** Those who fight for the player. */
export const formation = (player: Player): readonly Hero[] => roster(player).heroes.filter(({ pos }) => pos > 0);

/** The strength of the heroes in the formation. */
export const fightCap = (player: Player): number =>
  formation(player).reduce((sum, hero) => sum + toRecord(hero).fightCap, 0);

export const heroes = (player: Player) => ({ heroList: roster(player).heroes.map(toRecord) });

export const heroCommon = (player: Player) => ({
  info: { historyList: roster(player).history.map((code) => ({ code })) },
});

feature(HeroProto, {
  GetHeroInfo: ({ player }) => heroes(player),
  GetHeroCommonInfo: ({ player }) => heroCommon(player),
});
