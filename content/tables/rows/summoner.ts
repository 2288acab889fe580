import { rows } from '#config/AssetWriter';
import { SummonerDermaLO, SummonerUpGradeLO, SummonerUpSectionLO } from '#config/tables/summoner';
import { gearAttributes, summonerLevelPrice, tapAttack, upTo } from '../growth';
import { diamonds, food, thing } from '../things';
import { SUMMONER_SKINS } from './looks';

const LEVELS_A_SECTION = 20;
const TOP_SECTION = 14;

export default [
  rows(
    SummonerUpGradeLO,
    upTo(LEVELS_A_SECTION * (TOP_SECTION + 1), 0).map((level) => ({
      level,
      attr: gearAttributes(10 + 4 * level),
      cost: level ? [food(summonerLevelPrice(level))] : '',
      attack: tapAttack(level),
    })),
  ),
  rows(
    SummonerUpSectionLO,
    upTo(TOP_SECTION, 0).map((sectionLevel) => ({
      sectionLevel,
      levelLimit: LEVELS_A_SECTION * (sectionLevel + 1),
      attr: gearAttributes(25 * sectionLevel),
      cost: sectionLevel < TOP_SECTION ? [thing('medal', 5 + 5 * sectionLevel)] : '',
    })),
  ),
  rows(
    SummonerDermaLO,
    SUMMONER_SKINS.map(({ code, quality }, i) => ({
      code,
      startDerma: i === 0 ? 1 : 0,
      costs: i === 0 ? '' : [diamonds(300 * quality)],
      color: quality,
    })),
  ),
];
