import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import type { Attributes } from '#core/tip/PopAttrMgr';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { heroModelPathOf, heroNameOf } from '../../common/hero/heroDisplay';
import { getSummonerSkinPath } from '../../summoner/getSummonerSkinPath';
import { SummonerModule } from '../../summoner/SummonerModule';
import { SummonerSkinModule } from '../../summoner/SummonerSkinModule';
import { HeroModule } from '../HeroModule';

const MIN_ROWS = 6;
/** Number of open positions. Later ones are still locked. */
const OPEN_POSITIONS = 5;

/**
 * Row of the leader, of a hero, or of a free position. `isSelf` is true for the leader; `heroInfo` is undefined for a
 * free position.
 */
export interface RosterRow {
  readonly heroInfo?: Hero;
  readonly isSelf: boolean;
  readonly showBg: boolean;
  readonly lock: boolean;
}

/** Returns the rows of the leader, of the heroes in the formation and of the free positions. */
export function listRosterRows(): RosterRow[] {
  const rows: RosterRow[] = [{ isSelf: true, showBg: false, lock: false }];
  for (const [index, uuid] of HeroModule.Ins.uuidListOnPos.entries()) {
    const heroInfo = HeroModule.Ins.getHero(uuid);
    const showBg = rows.length % 2 === 1;
    if (heroInfo) rows.push({ heroInfo, isSelf: false, showBg, lock: index >= OPEN_POSITIONS });
  }
  while (rows.length < MIN_ROWS) rows.push({ isSelf: false, showBg: false, lock: false });
  return rows;
}

/** Data that a row shows about the leader or a hero. */
export interface RosterRowContent {
  /** Identifies the leader or the hero. Upgrades don't change it. */
  readonly id: string;
  readonly name: string;
  readonly nameColor: number;
  readonly tileName: string;
  readonly model: string;
  readonly stars: number;
  readonly level: number;
  /** Levels at which the current rank begins and ends. */
  readonly levelRange: readonly [from: number, to: number];
  /** Strength of a hero, or damage of the leader's tap. */
  readonly power: number;
  readonly attributes: Attributes;
}

const NAME_COLORS: Readonly<Record<number, number>> = {
  2: 0xe7ec74,
  3: 0x84cbe9,
  4: 0xf788f0,
  5: 0xf47a5e,
  6: 0xff6f77,
  7: 0xfde963,
};
const DEFAULT_NAME_COLOR = 0xffffff;
const LEADER_NAME_COLOR = 0xfff2a6;

export function rowContentOf({ heroInfo, isSelf }: RosterRow): RosterRowContent | null {
  if (isSelf) return getLeaderContent();
  return heroInfo ? heroContentOf(heroInfo) : null;
}

function heroContentOf(hero: Hero): RosterRowContent {
  const { uuid = '', code = 0, level = 1, sectionLevel = 0, starLevel = 0, fightCap = 0 } = hero;
  const color = HeroLO.get(code)?.color ?? 0;
  return {
    id: uuid,
    name: heroNameOf(hero),
    nameColor: NAME_COLORS[color] ?? DEFAULT_NAME_COLOR,
    tileName: String(color),
    model: heroModelPathOf(hero),
    stars: starLevel,
    level,
    levelRange: [HeroUtils.getHeroMaxLevel(code, sectionLevel - 1), HeroUtils.getHeroMaxLevel(code, sectionLevel)],
    power: fightCap,
    attributes: hero.attr ?? [],
  };
}

function getLeaderContent(): RosterRowContent {
  const { level, levelRange, clickAttack, info } = SummonerModule.Ins;
  return {
    id: 'leader',
    name: SummonerSkinModule.Ins.summonerName + HeroUtils.getHeroNameSuffix(info?.sectionLevel),
    nameColor: LEADER_NAME_COLOR,
    tileName: 'leader',
    model: getSummonerSkinPath(),
    stars: 0,
    level,
    levelRange,
    power: clickAttack,
    attributes: SummonerModule.Ins.attributes,
  };
}
