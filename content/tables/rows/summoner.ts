import { tableRows } from '#config/AssetWriter';
import { TEAM_ATTRIBUTE_OFFSET } from '#config/growth/attributes';
import { SummonerDermaLO, SummonerDestinyLO, SummonerUpGradeLO, SummonerUpSectionLO } from '#config/tables/summoner';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { numbersUpTo, RANK_ENDS, summonerLevelPrice, TOP_LEVEL, tapAttack, teamAttributes } from '../growth';
import { diamonds, food, item } from '../items';
import { LEADER_SKILLS } from '../units';
import { SKIN_POINTS } from './handbook';
import { SUMMONER_SKINS } from './looks';

const TOP_SECTION = RANK_ENDS.length - 1;
/**
 * Prices of the first sections in medals. The first bosses pay enough for them, so players who are stuck at the next
 * boss can upgrade their leader.
 */
const FIRST_MEDALS = [5, 10];
const DESTINY_POINTS = 20;

/** The second point and every fourth one after it teach a skill. The others add attack, life and defence in turn. */
function destiny(point: number) {
  const lesson = LEADER_SKILLS[(point - 2) / 4];
  const attribute = [2, 0, 0, 1][point % 4];
  return {
    code: point,
    icon: lesson ? `skill/${lesson.icon}` : 'star',
    baseAttr: lesson ? [] : [teamAttributes(3 * (5 + 3 * point))[attribute]],
    desSkill: lesson ? [lesson.id] : [],
    costs: [item('scroll', 5 + 5 * point)],
  };
}

/** Attributes of a section. They are percentages, while levels add points. */
const sectionAttributes = (section: number) =>
  [
    [Attr.Hurt, 240],
    [Attr.FreeHurt, 120],
    [Attr.Crit, 120],
  ].map(([attr, share]) => [TEAM_ATTRIBUTE_OFFSET + attr, share * section] as const);

export default [
  tableRows(
    SummonerUpGradeLO,
    numbersUpTo(TOP_LEVEL, 0).map((level) => ({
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
      cost: sectionLevel < TOP_SECTION ? [item('medal', FIRST_MEDALS[sectionLevel] ?? 15 + 5 * sectionLevel)] : '',
    })),
  ),
  tableRows(SummonerDestinyLO, numbersUpTo(DESTINY_POINTS).map(destiny)),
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
