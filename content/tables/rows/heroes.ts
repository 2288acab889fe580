import { tableRows } from '#config/AssetWriter';
import { CreepLO } from '#config/tables/creep';
import {
  HeroAwakeLO,
  HeroDermaLO,
  HeroHandbookLO,
  HeroLO,
  HeroSectionLO,
  HeroUpgradeCostsLO,
  HeroUpstarCostsLO,
} from '#config/tables/hero';
import { HeroProfessionType_Hero_Enum as Profession, HeroRaceType_Hero_Enum as Race } from '#proxy/HeroProto';
import type { Job } from '../../characters/looks';
import { gearAttributes, heroAttributes, heroLevelPrice, MAX_HERO_LEVEL, numbersUpTo, RANK_ENDS } from '../growth';
import { diamonds, food, heroShards, item } from '../items';
import { creepId, ENEMIES, heroCode, PLAYER_HEROES, type UnitDefinition } from '../units';
import { SKIN_POINTS } from './handbook';
import { awakenedSkills, commonSkills } from './skills';

const MAX_STAR = 15;

const PROFESSIONS: Record<Job, Profession> = {
  warrior: Profession.Warrior,
  tank: Profession.Enchanter,
  assassin: Profession.Assassinator,
  mage: Profession.Pastor,
  support: Profession.Assistor,
  shooter: Profession.Shooter,
};
const RACES: Record<Job, Race> = {
  warrior: Race.Fire,
  tank: Race.Soil,
  assassin: Race.Wind,
  mage: Race.Fire,
  support: Race.Water,
  shooter: Race.Wind,
};

function heroRow(member: UnitDefinition, star: number, isShow: number) {
  const { job, quality, subType, kind } = member;
  const bodyType = kind === 'boss' || kind === 'tower' || kind === 'crystal' ? kind : job;
  const { base, growth } = heroAttributes(member.trait ? 'trial' : bodyType, quality, star);
  return {
    code: heroCode(subType, star),
    subType,
    race: RACES[job],
    profession: PROFESSIONS[job],
    initStar: star,
    maxLevel: MAX_HERO_LEVEL,
    baseAttr: base,
    upAttr: growth,
    color: quality,
    ...commonSkills(member),
    actSkill: member.skill.id,
    // Rank that unlocks each skill; 0 means that the skill is available from the start. Bosses can't be upgraded, so
    // they have all skills from the start.
    skillUnlock: member.trait ? [0, 0, 0, 0, 0] : [0, 0, 1, 2, 3],
    initEnergy: 50,
    maxEnergy: 100,
    isShow,
    isStar: star < MAX_STAR ? 1 : 0,
    tier: quality,
    quality,
    starPoint: quality,
    chipRewards: isShow ? [heroShards(subType, 10)] : [],
    avatarCode: member.avatarCode,
  };
}

/** Returns the price for raising a hero from `rank` to the next rank. Higher ranks need better food. */
function rankPrice(rank: number) {
  if (rank === RANK_ENDS.length - 1) return '';
  const foodName = rank < 2 ? 'bone' : rank < 7 ? 'meat' : 'steak';
  return [item(foodName, 20 + 5 * rank)];
}

/**
 * Creates the rows for a hero's awakenings. An awakening is an upgrade that replaces one more skill with an improved
 * version. The attributes in a row include those of earlier awakenings.
 */
function awakeningRows(member: UnitDefinition) {
  const { subType, quality } = member;
  const skills = awakenedSkills(member);
  const skillAt = (awakeLevel: number, level: number) => (level === awakeLevel ? skills[level - 1] : 0);
  return skills.map((_, i) => {
    const awakeLevel = i + 1;
    return {
      subType,
      awakeLevel,
      cost: [item('heartOfFire', 5 * awakeLevel * quality)],
      attr: gearAttributes(20 * quality * awakeLevel),
      actSkill: skillAt(awakeLevel, 1),
      posSkill1: skillAt(awakeLevel, 2),
      posSkill2: skillAt(awakeLevel, 3),
      posSkill3: skillAt(awakeLevel, 4),
    };
  });
}

/** Costumes for heroes. Each one uses the model of another character of the same breed. */
export const HERO_SKINS = [
  { code: 130001, hero: 'corgi_rookie', model: 'corgi_knight', name: '骑士礼装', desc: '新兵梦里的模样。' },
  { code: 130002, hero: 'retriever_guard', model: 'summoner_holiday', name: '海岛假日', desc: '看门也要休年假。' },
  { code: 130003, hero: 'husky_page', model: 'husky_scout', name: '雪橇行装', desc: '书童的远足装备。' },
  { code: 130004, hero: 'shiba_chef', model: 'shiba_ninja', name: '夜行衣', desc: '半夜偷吃专用。' },
] as const;

const subTypeOf = (id: string) => PLAYER_HEROES.find((hero) => hero.id === id)?.subType ?? 0;

export default [
  tableRows(HeroLO, [
    ...PLAYER_HEROES.flatMap((hero) => numbersUpTo(MAX_STAR).map((star) => heroRow(hero, star, 1))),
    ...ENEMIES.map((enemy) => heroRow(enemy, 1, 0)),
  ]),
  tableRows(
    CreepLO,
    ENEMIES.map(({ subType }) => ({ id: creepId(subType), heroId: heroCode(subType) })),
  ),
  tableRows(
    HeroUpgradeCostsLO,
    numbersUpTo(MAX_HERO_LEVEL).map((level) => ({
      level,
      costs: level < MAX_HERO_LEVEL ? [food(heroLevelPrice(level))] : [],
    })),
  ),
  tableRows(
    HeroSectionLO,
    RANK_ENDS.map((level, id) => ({ id, level, costs: rankPrice(id), attr: gearAttributes(id * 24) })),
  ),
  tableRows(HeroAwakeLO, PLAYER_HEROES.flatMap(awakeningRows)),
  tableRows(
    HeroUpstarCostsLO,
    PLAYER_HEROES.flatMap(({ subType }) =>
      numbersUpTo(MAX_STAR - 1).map((star) => ({
        code: heroCode(subType, star),
        costs: [heroShards(subType, 10 * star)],
      })),
    ),
  ),
  tableRows(
    HeroHandbookLO,
    PLAYER_HEROES.map(({ subType, quality }) => ({
      code: heroCode(subType),
      subType,
      rewards: [diamonds(20 * quality)],
    })),
  ),
  tableRows(
    HeroDermaLO,
    HERO_SKINS.map(({ code, hero, desc }) => ({
      code,
      subType: subTypeOf(hero),
      desc,
      attr: gearAttributes(30),
      costs: [diamonds(1500)],
      starPoint: SKIN_POINTS,
    })),
  ),
];
