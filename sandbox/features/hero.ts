import type { AttrList } from '#config/schema/forms';
import { HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroProto from '#proxy/HeroProto';
import { feature } from '../Feature';
import { type Player, statePart } from '../Player';
import { keep } from '../trade';

const FORMATION_SIZE = 5;
/** What attack, life and defence, which are kept in hundredths, count for in a hero's strength. */
const WEIGHTS: Readonly<Record<number, number>> = { 1: 0.01, 2: 0.0021, 3: 0.0076 };

interface Hero {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  starLevel: number;
  awakeLevel: number;
  dermaCode: number;
  fightCap: number;
  /** The formation slot, 0 for none. */
  pos: number;
  attr: [type: number, value: number][];
}

interface Roster {
  heroes: Hero[];
  /** Every code that the player has ever owned. */
  history: number[];
  lastUuid: number;
}

const roster = statePart('heroes', (): Roster => ({ heroes: [], history: [], lastUuid: 0 }));

keep(EEntityType_Common_Enum.EEntityTypeHero, {
  count: (player, code) => roster(player).heroes.filter((hero) => hero.code === code).length,

  add(player, code, num, reward) {
    const owned = roster(player);
    if (!owned.history.includes(code)) owned.history.push(code);
    for (let i = 0; i < num; i++) {
      const hero = newHero(player, code);
      owned.heroes.push(hero);
      reward.heros ??= [];
      reward.heros.push(hero);
    }
  },

  take(player, code, num, cost) {
    const owned = roster(player);
    const taken = owned.heroes.filter((hero) => hero.code === code).slice(0, num);
    owned.heroes = owned.heroes.filter((hero) => !taken.includes(hero));
    cost.heroUuids = [...(cost.heroUuids ?? []), ...taken.map((hero) => hero.uuid)];
  },
});

function newHero(player: Player, code: number): Hero {
  const owned = roster(player);
  const taken = owned.heroes.map((hero) => hero.pos);
  const free = Array.from({ length: FORMATION_SIZE }, (_, i) => i + 1).find((pos) => !taken.includes(pos));
  const row = HeroLO.get(code);
  if (!row) throw new Error(`There is no hero ${code}`);
  const attr = (Json.parse<AttrList>(row.baseAttr) ?? []).map(([type, value]): [number, number] => [type, value]);
  return {
    uuid: `${player.id}-${++owned.lastUuid}`,
    code,
    level: 1,
    sectionLevel: 0,
    starLevel: row.initStar,
    awakeLevel: 0,
    dermaCode: 0,
    fightCap: Math.floor(attr.reduce((sum, [type, value]) => sum + value * (WEIGHTS[type] ?? 0), 0)),
    pos: free ?? 0,
    attr,
  };
}

/** The strength of the heroes in the formation. */
export function fightCap(player: Player): number {
  return roster(player).heroes.reduce((sum, hero) => sum + (hero.pos > 0 ? hero.fightCap : 0), 0);
}

export const heroes = (player: Player) => ({ heroList: roster(player).heroes });

export const heroCommon = (player: Player) => ({
  info: { historyList: roster(player).history.map((code) => ({ code })) },
});

export const hero = feature(HeroProto, {
  GetHeroInfo: ({ player }) => heroes(player),
  GetHeroCommonInfo: ({ player }) => heroCommon(player),
});
