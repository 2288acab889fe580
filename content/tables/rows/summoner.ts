import { tableRows } from '#config/AssetWriter';
import { TEAM_ATTRIBUTE_OFFSET } from '#config/growth/attributes';
import { SummonerDermaLO, SummonerDestinyLO, SummonerUpGradeLO, SummonerUpSectionLO } from '#config/tables/summoner';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { MAX_HERO_LEVEL, numbersUpTo, RANK_ENDS, summonerLevelPrice, tapAttack, teamAttributes } from '../growth';
import { diamonds, food, item } from '../items';
import { LEADER_SKILLS } from '../units';
import { SKIN_POINTS } from './handbook';
import { SUMMONER_SKINS } from './looks';

const MAX_SECTION = RANK_ENDS.length - 1;
/**
 * Number of medals that the first sections of the leader's levels cost. The first bosses pay enough medals for them, so
 * players who can't beat the next boss can upgrade their leader.
 */
const FIRST_SECTION_PRICES = [5, 10];
const DESTINY_POINTS = 20;

/**
 * Creates the row of a destiny point, which is an upgrade of the leader. Points 2, 6, 10 and so on teach a skill. The
 * others add attack, life or defence in turn.
 */
function destinyRow(point: number) {
  const taughtSkill = LEADER_SKILLS[(point - 2) / 4];
  const attribute = [2, 0, 0, 1][point % 4];
  return {
    code: point,
    icon: taughtSkill ? `skill/${taughtSkill.icon}` : 'star',
    baseAttr: taughtSkill ? [] : [teamAttributes(3 * (5 + 3 * point))[attribute]],
    desSkill: taughtSkill ? [taughtSkill.id] : [],
    costs: [item('scroll', 5 + 5 * point)],
  };
}

/**
 * Returns the attributes that a section of the leader's levels adds. They are percentages, while single levels add
 * points.
 */
const sectionAttributes = (section: number) =>
  [
    [Attr.Hurt, 240],
    [Attr.FreeHurt, 120],
    [Attr.Crit, 120],
  ].map(([attr, perSection]) => [TEAM_ATTRIBUTE_OFFSET + attr, perSection * section] as const);

export default [
  tableRows(
    SummonerUpGradeLO,
    numbersUpTo(MAX_HERO_LEVEL, 0).map((level) => ({
      level,
      attr: teamAttributes(4 * Math.max(0, level - 1)),
      cost: level ? [food(summonerLevelPrice(level))] : '',
      attack: tapAttack(level),
    })),
  ),
  tableRows(
    SummonerUpSectionLO,
    RANK_ENDS.map((levelLimit, sectionLevel) => ({
      sectionLevel,
      levelLimit,
      attr: sectionAttributes(sectionLevel),
      cost:
        sectionLevel < MAX_SECTION ? [item('medal', FIRST_SECTION_PRICES[sectionLevel] ?? 15 + 5 * sectionLevel)] : '',
    })),
  ),
  tableRows(SummonerDestinyLO, numbersUpTo(DESTINY_POINTS).map(destinyRow)),
  tableRows(
    SummonerDermaLO,
    SUMMONER_SKINS.map(({ code, quality }, i) => ({
      code,
      startDerma: i === 0 ? 1 : 0,
      costs: i === 0 ? '' : [diamonds(400 * quality)],
      color: quality,
      attr: i === 0 ? '' : teamAttributes(10 * quality),
      starPoint: SKIN_POINTS,
    })),
  ),
];
